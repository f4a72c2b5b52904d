import { useEffect, useEffectEvent, useReducer } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { useLineQueue } from '#/features/talks/chunking-steps/logic/use-line-queue';
import { conversationMessageForm } from '#/features/talks/voice-chat/conversation-message-form';
import { noteUnanswered } from '#/media/microphone/unheard';
import { useUpload } from '#/media/record-buttons/use-upload';
import { reflexChatAudio } from '#/media/speech/requests';
import type { Failure } from '#/services/http/types';
import { isSuccess } from '#/store/answer';
import { useStepRequest } from '#/store/use-request';
import type { Id } from '#/utils/id';

import { sayNothingHeard } from '../spoken-answer';
import type { ReflexConversation } from './records';
import { openTalk, reflexTalk, rowsOf, toLines, type TutorLine } from './reflex-talk';
import { reflexChat } from './requests';

/**
 * How long a message without a voice is shown before the next one, in milliseconds. A voice already leaves
 * enough time to read.
 */
const READING_TIME = 2000;
const WAITS = { afterLine: ({ audio }: TutorLine) => (audio ? 0 : READING_TIME) };

export type ReflexTalkState = ReturnType<typeof useReflexTalk>;

/** Runs a talk in which the learner answers quickly. Sends what they say, and plays the tutor's replies. */
export function useReflexTalk(conversation: ReflexConversation) {
  const { conversation_id, messages } = conversation;
  const [talk, send] = useReducer(reflexTalk, conversation, openTalk);
  const { shown, isRunning, run, audioRef, player } = useLineQueue(WAITS);
  const [requestReply] = useStepRequest(reflexChat);

  const open = useEffectEvent(() => run(toLines(messages)));
  useEffect(() => open(), []);

  function onFail(failure: Failure) {
    noteUnanswered();
    send({ type: 'noReply' });
    showFailure(failure);
  }

  const askForReply = (message_id?: Id) =>
    requestReply({
      data: { message_id },
      onSuccess(reply) {
        // An empty reply that doesn't end the talk counts as failed, because it would leave the learner
        // without a question.
        if (!reply?.messages?.length && !reply?.is_finish_message) return onFail({});
        send({ type: 'reply', reply });
        run(toLines(reply.messages));
      },
      onFail,
    });

  const [upload, isSending] = useUpload(reflexChatAudio, {
    onSuccess(reply) {
      if (!isSuccess(reply)) return showFailure(reply);
      const text = reply.data?.content?.trim();
      if (!text) return sayNothingHeard();
      const { user_message_id: message_id, group_bot_message_id } = reply.data;
      send({ type: 'answer', answer: { text, message_id, place: shown.length } });
      askForReply(group_bot_message_id);
    },
    onFail: showFailure,
  });

  const isTutorsTurn = isRunning || !shown.length || talk.isReplyAwaited;
  return {
    ...talk,
    rows: rowsOf(talk, shown),
    /** The latest picture of the tutor. */
    avatar: shown.findLast((line) => line.avatar)?.avatar,
    isLearnersTurn: !isTutorsTurn && !talk.isEnding,
    isOver: !isTutorsTurn && talk.isEnding,
    isSending,
    answer: (uri: string) => void upload(() => conversationMessageForm(uri, { conversation_id })),
    toggleHint: () => send({ type: 'toggleHint' }),
    audioRef,
    player,
  };
}
