import type { SCREEN_NAME } from '#/constants/route-names';
import type { BotErrorResponse } from '#/features/talks/voice-chat/records';
import type { Id } from '#/utils/id';

import type { PracticeConversation } from './requests';

/** What the opener knows, handed on to the talk. */
export interface PracticeOrigin {
  /** Without it, the server names the topic. */
  topicId?: Id;
  background?: string;
  avatar?: string;
  /** The road's record of what is to be reviewed. */
  dataPractice?: { bot_error_response?: BotErrorResponse };
}

export interface PracticeGptParams extends PracticeOrigin {
  topic_id?: Id;
}

export interface SummaryPracticeGptParams {
  conversation_id?: Id;
  /** The learner has stopped before the end. */
  is_active_ending: boolean;
  topic_id?: Id;
  /** Handed on to another talk. */
  data?: PracticeConversation & Pick<PracticeOrigin, 'dataPractice'>;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.PRACTICE_GPT_TAB]: { data?: PracticeGptParams };
    [SCREEN_NAME.SUMMARY_PRACTICE_GPT_SCREEN]: SummaryPracticeGptParams;
  }
}
