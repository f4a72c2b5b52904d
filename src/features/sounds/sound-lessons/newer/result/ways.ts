import type { IpaLessonSummary } from '#/features/sounds/pronunciation/newer-course';
import { isSafeAddress } from '#/services/safe-address';

/** Returns what follows the result of a lesson of the newer course. */
export function wayOnOf({ survey }: IpaLessonSummary, isRetentionFlow: boolean) {
  if (isRetentionFlow) return 'return flow';
  return survey?.url && isSafeAddress(survey.url) ? 'survey' : 'list';
}
