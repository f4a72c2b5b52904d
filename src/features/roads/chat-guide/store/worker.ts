import type { Shape } from '#/store/reply-shape';
import { answer, latest, worker } from '#/store/requests';

import { createConversationEndOnboard, responseConversationChatOnboard } from './actions';
import { chatbotEndPoints } from './endpoints';

const turn: Shape = (v) =>
  v.object({
    bot_chat_messages: v.optional(v.array(v.object({}))),
    user_action_messages: v.optional(v.array(v.object({}))),
  });

export const chatbotSaga = worker(
  latest(
    createConversationEndOnboard,
    answer(chatbotEndPoints.createConversationEndOnboard, { shape: turn }),
  ),
  latest(
    responseConversationChatOnboard,
    answer(chatbotEndPoints.responseConversationChatOnboard, { shape: turn }),
  ),
);
