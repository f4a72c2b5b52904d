import type { SCREEN_NAME } from '#/constants/route-names';
import type { BotErrorResponse } from '#/features/talks/voice-chat/records';
import type { Id } from '#/utils/id';

import type { PracticeConversation } from './requests';

/** What `CHOOSE_OPTIONS_PRACTICE_SCREEN` receives, and passes on to the talk. */
export interface PracticeOrigin {
  /** The topic to review. If it is missing, the server picks one. The talk itself reads `topic_id`. */
  topicId?: Id;
  background?: string;
  avatar?: string;
  /** The review that the road offered. It includes what the tutor says when something fails. */
  dataPractice?: { bot_error_response?: BotErrorResponse };
}

export interface PracticeGptParams extends PracticeOrigin {
  topic_id?: Id;
}

export interface SummaryPracticeGptParams {
  conversation_id?: Id;
  /** Whether the learner has stopped the talk before its end. */
  is_active_ending: boolean;
  topic_id?: Id;
  /** The talk that has ended. Its pictures are used again if the learner repeats it. */
  data?: PracticeConversation & Pick<PracticeOrigin, 'dataPractice'>;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.PRACTICE_GPT_TAB]: { data?: PracticeGptParams };
    [SCREEN_NAME.SUMMARY_PRACTICE_GPT_SCREEN]: SummaryPracticeGptParams;
  }
}
