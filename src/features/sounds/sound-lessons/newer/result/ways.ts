import type { IpaLessonSummary } from '#/features/sounds/pronunciation/newer-course';
import { isSafeAddress } from '#/services/safe-address';

/** Returns what follows the result screen of a lesson of the newer pronunciation course. */
export function wayOnOf({ survey }: IpaLessonSummary, isRetentionFlow: boolean) {
  if (isRetentionFlow) return 'return flow';
  return survey?.url && isSafeAddress(survey.url) ? 'survey' : 'list';
}
