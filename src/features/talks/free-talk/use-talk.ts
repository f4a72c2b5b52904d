import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useReducer } from 'react';
import { useDispatch } from 'react-redux';

import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { requestSaveResult, updateLessonLearn } from '#/features/study/study-lessons/requests';
import { useDueEvent } from '#/hooks/due-event';
import { noteUnanswered } from '#/media/microphone/unheard';
import { GlobalVariable } from '#/services/global-variable';
import type { Failure } from '#/services/http/types';
import { onCannotGetResponseBot, trackingScreen } from '#/services/tracking';
import { useSelector } from '#/store/selectors';
import { useStepRequest } from '#/store/use-request';

import type { ConversationRecord } from './conversation';
import { freeTalk, leadsOn, openTalk, type Turn } from './logic/talk';
import { getNextMessageConversation, suggestWord } from './requests';
import type { FreeTalkScreenParams } from './route-params';

/** The response time to send, in seconds. It is fixed, because a free talk doesn't measure it. */
const RESPONSE_TIME = 2.1;

/** Runs a talk: connects its reducer to the server and to the timers. */
export function useTalk(
  record: ConversationRecord,
  { lesson_id, lesson_detail_id, turnPlay }: FreeTalkScreenParams,
) {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const level_id = useSelector(({ level }) => level.current_level_id);
  const [askBot] = useStepRequest(getNextMessageConversation);
  const { conversation_id, conversation_messages = [] } = record.content ?? {};

  const [talk, send] = useReducer(freeTalk, conversation_messages, openTalk);
  const { turn, hasRecorded, isEnded, isVideoShown } = talk;
  useDueEvent(talk.due, send);

  // If another screen opens above, the player stops for good without reporting the end of the speech. This
  // reports it instead, so that the learner can speak when they come back.
  useEffect(() => navigation.addListener('blur', () => send({ type: 'speechEnd' })), [navigation]);

  const markLesson = useEffectEvent(() => dispatch(updateLessonLearn({ data: { lesson_id } })));
  useEffect(() => {
    if (hasRecorded) markLesson();
  }, [hasRecorded]);

  function onFail(failure: Failure) {
    noteUnanswered();
    onCannotGetResponseBot();
    showFailure(failure);
    send({ type: 'noReply' });
  }

  const sendTurn = useEffectEvent((said: Turn) =>
    askBot({
      data: {
        device_id: GlobalVariable.deviceId,
        lesson_id: record.lesson_id,
        lesson_detail_id: record.lesson_detail_id,
        lesson_turn_play: record.lesson_turn_play,
        conversation_id,
        level_id: level_id ?? null,
        ...said,
        response_time: RESPONSE_TIME,
      },
      onSuccess(reply) {
        const content = reply?.content;
        if (content && leadsOn(content)) send({ type: 'reply', content });
        else onFail({});
      },
      onFail,
    }),
  );
  useEffect(() => {
    if (turn) sendTurn(turn);
  }, [turn]);

  // Saves the talk when it ends, so that it counts as done even if the learner never presses "Hoàn thành".
  const save = useEffectEvent(() => {
    const device_id = GlobalVariable.deviceId;
    const data = { lesson_id, lesson_turn_play: turnPlay, lesson_detail_id, device_id };
    dispatch(requestSaveResult({ data }));
  });
  useEffect(() => {
    if (isEnded) save();
  }, [isEnded]);

  const sentence = talk.phase === 'finished' ? talk.mainAnswer : undefined;
  useEffect(() => {
    if (!sentence || conversation_id === undefined) return;
    suggestWord({ conversation_id, sentence })
      .then(({ data }) => send({ type: 'suggestion', suggestion: data }))
      .catch(() => {});
  }, [sentence, conversation_id]);

  useEffect(() => {
    if (sentence && isVideoShown) trackingScreen(SCREEN_TRACKING.POPUP_VIDEO);
  }, [sentence, isVideoShown]);

  return [talk, send] as const;
}
