import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';

import type { ChatGuideReply } from '../messages';
import type { ConversationAnswer, ConversationOpening } from './actions';

const endPoints = {
  CREATE_CONVERSTATION_END_ONBOARD: 'ovsocket/ovstream/api/v1/chat_bot/conversation',
  CREATE_CONVERSTATION_END_ONBOARD_NO_LOGIN:
    'ovsocket/ovstream/api/v1/kivo-open/chat_bot/conversation',
  RESPONSE_CONVERSATION_CHAT_ONBOARD: 'ovsocket/ovstream/api/v1/chat_bot/chat',
  RESPONSE_CONVERSATION_CHAT_ONBOARD_NO_LOGIN: 'ovsocket/ovstream/api/v1/kivo-open/chat_bot/chat',
} as const;

type Path = 'CREATE_CONVERSTATION_END_ONBOARD' | 'RESPONSE_CONVERSATION_CHAT_ONBOARD';

const post =
  <Data extends object>(path: Path) =>
  (data: Data) =>
    GlobalVariable.accessToken
      ? api.authPostLearn<ChatGuideReply>(endPoints[path], data)
      : api.postLearn<ChatGuideReply>(endPoints[`${path}_NO_LOGIN`], {
          ...data,
          ...guestDevice(),
        });

export const chatbotEndPoints = {
  createConversationEndOnboard: post<ConversationOpening>('CREATE_CONVERSTATION_END_ONBOARD'),
  responseConversationChatOnboard: post<ConversationAnswer>('RESPONSE_CONVERSATION_CHAT_ONBOARD'),
};
