import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import type { StepRecord } from '#/features/study/study-lessons/records';
import type { AIReply } from '#/features/talks/voice-chat/ai-request';
import { conversationMessageForm } from '#/features/talks/voice-chat/conversation-message-form';
import type { ChatAudioResult } from '#/features/talks/voice-chat/records';
import { useTimers } from '#/hooks/timers';
import { noteTake } from '#/media/microphone/unheard';
import { useUpload } from '#/media/record-buttons/use-upload';
import { GlobalVariable } from '#/services/global-variable';
import type { Failure } from '#/services/http/types';
import { isSuccess } from '#/store/answer';
import { useStepRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import type { RolePlayData } from '../../content';
import { useLineQueue } from '../../logic/use-line-queue';
import type { JudgedMicHandle } from '../buttons/use-judged-take';
import {
  createRolePlay,
  getBotResponse,
  requestAudioRolePlay,
  type RolePlayMessage,
} from './requests';

/** What the card above the scene's picture shows: a line of the character, or a message to the learner. */
export interface Caption {
  content?: string;
  contentVi?: string;
  /** Set for a message to the learner, which has no voice. */
  isHighlight: boolean;
  audio?: string;
}

const toCaption = ({ type, text, text_en, text_vi, text_audio }: RolePlayMessage): Caption =>
  type === 'CHAT'
    ? { content: text_en, contentVi: text_vi, isHighlight: false, audio: text_audio }
    : { content: text, isHighlight: true };

/** How long a line stays, in milliseconds. If it has a voice, the time starts when the voice has ended. */
function afterLine({ isHighlight, audio }: Caption) {
  if (isHighlight) return 3000;
  return audio ? 1000 : 2000;
}

/** How long the verdict on an answer is shown, in milliseconds. */
const RESULT_TIME = 2000;

/** Runs a role-play: sends the learner's turns to the server, and plays the lines that it answers with. */
export function useRolePlay(
  { lesson_detail_id, data }: StepRecord<RolePlayData>,
  turnPlay?: number,
) {
  const [stage, setStage] = useState<'opening' | 'failed' | 'talking' | 'last lines'>('opening');
  const conversation = useRef<Id>(undefined);
  const micRef = useRef<JudgedMicHandle>(null);
  const after = useTimers();
  const { shown, isRunning, run, player } = useLineQueue<Caption>({ afterLine });
  const [requestOpening] = useStepRequest(createRolePlay);
  const [requestAnswer] = useStepRequest(getBotResponse);

  const serviceNextMessage = (messages: RolePlayMessage[] = []) => run(messages.map(toCaption));

  function handleInit() {
    requestOpening({
      data: { lesson_detail_id, turn_play: turnPlay },
      onSuccess(reply) {
        if (!isSuccess(reply) || !reply.data) {
          setStage('failed');
          return;
        }
        conversation.current = reply.data.conversation_id;
        setStage('talking');
        serviceNextMessage(reply.data.messages);
      },
      onFail: () => setStage('failed'),
    });
  }
  const open = useEffectEvent(handleInit);
  useEffect(() => open(), []);

  /** Shows the failure, and lets the learner answer again. */
  function onFail(failure: Failure) {
    noteTake(false);
    micRef.current?.handleUpdateToastWaiting(false);
    showFailure(failure);
  }

  function getDataBotResponse({ group_bot_message_id, content }: ChatAudioResult) {
    requestAnswer({
      data: { message_id: group_bot_message_id },
      onSuccess(reply) {
        if (!isSuccess(reply)) {
          onFail(reply);
          return;
        }
        const { is_finish_message, is_correct, messages } = reply.data ?? {};
        // A reply without any of these counts as a failure, because it says neither whether the answer was
        // right nor what comes next.
        if (!messages?.length && !is_finish_message && is_correct === undefined) {
          onFail({});
          return;
        }
        noteTake(!!content?.trim());
        micRef.current?.handleUpdateToastWaiting(false);
        micRef.current?.handleShowStatus(true, content, is_correct);
        after(RESULT_TIME, () => {
          if (is_finish_message) setStage('last lines');
          serviceNextMessage(messages);
        });
      },
      onFail,
    });
  }

  const [upload] = useUpload(requestAudioRolePlay, {
    onSuccess: (reply: AIReply<ChatAudioResult>) =>
      isSuccess(reply) ? getDataBotResponse(reply.data ?? {}) : onFail(reply),
    onFail,
  });

  async function pack(uri: string) {
    const device_id = GlobalVariable.deviceId ?? '';
    const form = await conversationMessageForm(uri, {
      conversation_id: conversation.current,
      device_id,
    });
    form.append('device_id', device_id);
    return form;
  }

  return {
    /** The current line. Undefined until the first one arrives. */
    dataCurrentMessage: shown.at(-1),
    imageBackground: data.background,
    isOpening: stage === 'opening',
    isFailed: stage === 'failed',
    reload() {
      setStage('opening');
      handleInit();
    },
    micRef,
    onRecordFinish: (uri: string) => void upload(() => pack(uri)),
    isHideMic: stage !== 'talking' || isRunning,
    isFinishScreen: stage === 'last lines' && !isRunning,
    player,
  };
}
