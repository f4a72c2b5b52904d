import type { ValueOf } from '#/utils/value-of';

/**
 * The codes for the parts of a lesson in the classic pronunciation course, its questions and its saved
 * results.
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
