import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useReducer } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import {
  createConverstation,
  getNextMessageConversation,
} from '#/features/talks/free-talk/requests';
import { useStandingClock } from '#/hooks/timers';
import { noteUnanswered } from '#/media/microphone/unheard';
import { getStorage } from '#/platform/storage';
import { GlobalVariable } from '#/services/global-variable';
import type { Failure } from '#/services/http/types';
import { useStepRequest } from '#/store/use-request';
import { AppConfig } from '#/theme/app-config';
import type { Id } from '#/utils/id';

import {
  filmedTalk,
  newTalk,
  type FilmedTalk,
  type FilmedTalkEvent,
  type ScreenEvent,
} from './logic/filmed-talk';

const KEYS = AppConfig.storage.settings;

/**
 * Whether the microphone should open without a press. Two stored settings decide this, and no screen of the
 * app changes them: the learner's choice, and whether they want to be asked again. If they do, the choice
 * only counts if `isAlwaysAsked` is set.
 */
async function wantsAutoMic(isAlwaysAsked: boolean) {
  try {
    const isChosen = isAlwaysAsked || !!(await getStorage(KEYS.produceMicModeNotAskAgain));
    return isChosen && !!JSON.parse((await getStorage(KEYS.produceAutoMicMode)) ?? 'false');
  } catch {
    return false;
  }
}

interface Options {
  lesson_detail_id?: Id;
  /** Applies the learner's choice of an automatic microphone even if they want to be asked again. */
  heedsAutoMic: boolean;
  /** Called when the character has said the last line. */
  endConversation: (talk: FilmedTalk) => void;
}

/** Runs a talk with a filmed character. Returns its state, and the function that sends it events. */
export function useFilmedTalk(options: Options) {
  const navigation = useNavigation();
  const [create] = useStepRequest(createConverstation);
  const [answer] = useStepRequest(getNextMessageConversation);
  const [talk, send] = useReducer(filmedTalk, newTalk);
  const { phase, said, isReady } = talk;

  const loadData = useEffectEvent(() =>
    create({
      data: { lesson_detail_id: options.lesson_detail_id },
      onSuccess: (record) => send({ type: 'opened', record }),
      onFail: () => send({ type: 'failed' }),
    }),
  );
  const endConversation = useEffectEvent(() => options.endConversation(talk));
  useEffect(() => {
    if (phase === 'opening') loadData();
    if (phase === 'over') endConversation();
  }, [phase]);

  function onFail(failure: Failure) {
    noteUnanswered();
    showFailure(failure);
    send({ type: 'noReply' });
  }

  const getNextMessage = useEffectEvent((turn: NonNullable<typeof said>) => {
    const { lesson_id, lesson_detail_id, lesson_turn_play, content } = talk.record ?? {};
    answer({
      data: {
        device_id: GlobalVariable.deviceId,
        lesson_id,
        lesson_detail_id,
        lesson_turn_play,
        conversation_id: content?.conversation_id,
        ...turn,
      },
      onSuccess(reply) {
        const next = reply?.content;
        // An empty reply counts as failed. Otherwise the learner would be left without a question.
        if (next?.conversation_messages?.length) send({ type: 'reply', content: next });
        else onFail({});
      },
      onFail,
    });
  });
  useEffect(() => {
    if (said) getNextMessage(said);
  }, [said]);

  const readMicMode = useEffectEvent(async () => {
    if (await wantsAutoMic(options.heedsAutoMic)) send({ type: 'autoMic' });
  });
  useEffect(() => {
    if (isReady) void readMicMode();
  }, [isReady]);

  // Stops recording when another screen opens.
  useEffect(
    () => navigation.addListener('blur', () => send({ type: 'recording', isOn: false })),
    [navigation],
  );

  const now = useStandingClock();
  const tell = (event: ScreenEvent) => send({ ...event, now: now() } as FilmedTalkEvent);
  return [talk, tell] as const;
}
