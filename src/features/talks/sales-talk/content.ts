import type { Id } from '#/utils/id';

/** The content of a step of the type "SALE_CONVERSATION". */
export interface SaleConversationData {
  bot_id?: Id;
  /** Whether a survey opens when the learner leaves the talk. */
  is_show_survey?: boolean;
}
