import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type { ChatGuideAnswer, ChatGuideReply, ConversationType } from '../messages';

export interface ConversationOpening {
  conversation_type: ConversationType;
  /** Where the learner has left the onboarding. */
  drop_position?: unknown;
}

export interface ConversationAnswer extends ChatGuideAnswer {
  conversation_type: ConversationType;
  conversation_id?: Id;
}

export const createConversationEndOnboard = requestAction<ConversationOpening, ChatGuideReply>(
  'CREATE_CONVERSTATION_END_ONBOARD',
);
export const responseConversationChatOnboard = requestAction<ConversationAnswer, ChatGuideReply>(
  'RESPONSE_CONVERSATION_CHAT_ONBOARD',
);
