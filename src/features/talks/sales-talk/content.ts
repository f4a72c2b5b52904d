import type { Id } from '#/utils/id';

/** "SALE_CONVERSATION" */
export interface SaleConversationData {
  bot_id?: Id;
  /** The talk ends with a survey, which leads home. */
  is_show_survey?: boolean;
}
