import './route-params';
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** Messages between two learners. */
export const clubChat: Feature = {
  screens: {
    [SCREEN_NAME.LIST_CONVERSATION_SCREEN]: () => import('./conversations/ListConversationScreen'),
    [SCREEN_NAME.CHAT_SCREEN]: () => import('./chat/ChatScreen'),
  },
};
