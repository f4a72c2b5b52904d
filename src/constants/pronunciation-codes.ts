import type { ValueOf } from '#/utils/value-of';

/**
 * Parts of a lesson in the classic pronunciation course. Its questions and saved results use the same codes.
 */
export const IPA_TYPE = {
  HOC_PHAT_AM: 'HOC_PHAT_AM',
  CAP_TU: 'CAP_TU',
  LUYEN_TAP: 'LUYEN_TAP',
  KIEM_TRA: 'KIEM_TRA',
} as const;
export type IpaType = ValueOf<typeof IPA_TYPE>;

/** Steps of a lesson in the newer pronunciation course. */
export const TYPE_LEARN_IPA = {
  IPA_INTERACTIVE_VIDEO: 'IPA_INTERACTIVE_VIDEO',
  IPA_PAIR: 'IPA_PAIR',
  IPA_SELECT: 'IPA_SELECT',
  IPA_PRONUNCIATION: 'IPA_PRONUNCIATION',
} as const;
