import { useEffect, useEffectEvent, useReducer } from 'react';

import { showFailure } from '#/components/toasts/show-failure';
import { handleAddTopicTime } from '#/features/account/notifications/reminders';
import { useDueEvent } from '#/hooks/due-event';
import { useNetworkInfo } from '#/hooks/network-info';
import type { Failure } from '#/services/http/types';
import { useRequest } from '#/store/use-request';
import { clockTime } from '#/utils/times';

import { chatGuide, openChat, type Chat } from './logic/chat';
import type { ChatGuideAction, ChatGuideReply, ConversationType } from './messages';
import { createConversationEndOnboard, responseConversationChatOnboard } from './requests';

/** Runs the chat: connects its reducer with the server, the timers and the state of the connection. */
export function useChatGuide(conversation_type: ConversationType, drop_position?: unknown) {
  const [chat, send] = useReducer(chatGuide, undefined, openChat);
  const { request, failure, due } = chat;
  const [createConversation] = useRequest(createConversationEndOnboard);
  const [respond] = useRequest(responseConversationChatOnboard);
  const { isConnected } = useNetworkInfo();

  useDueEvent(due, send);
  useEffect(() => send({ type: 'connection', isConnected }), [isConnected]);

  const ask = useEffectEvent(({ answer }: Chat['request']) => {
    const callbacks = {
      onSuccess: (reply: ChatGuideReply) => send({ type: 'reply', reply }),
      onFail: (reason: Failure) => send({ type: 'fail', failure: reason }),
    };
    if (answer) {
      const { conversation_id } = chat.conversation ?? {};
      respond({ data: { conversation_type, conversation_id, ...answer }, ...callbacks });
    } else createConversation({ data: { conversation_type, drop_position }, ...callbacks });
  });
  useEffect(() => ask(request), [request]);

  useEffect(() => {
    if (failure) showFailure(failure);
  }, [failure]);

  const [action] = chat.actions;
  const message_id = action?.message_id;

  return {
    chat,
    handleReload: () => send({ type: 'reload' }),

    handleChooseOption(option: ChatGuideAction) {
      const text = option.data?.text ?? '';
      send({ type: 'answer', text, answer: { message_id: option.message_id } });
    },

    handleSubmit: (text: string) =>
      send({ type: 'answer', text, answer: { message_id, input_data: { text } } }),

    handleSubmitPickTime(time: Date) {
      const clock = clockTime(time);
      const notification_time = clock.replace(':', '_');
      const topic_name = `TOPIC_PRACTICE_LEARN_${notification_time}`;
      void handleAddTopicTime(topic_name);
      send({
        type: 'answer',
        text: `Học lúc ${clock} phút mỗi ngày`,
        answer: { message_id, input_data: { notification_time, topic_name } },
      });
    },
  };
}
