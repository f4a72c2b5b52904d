import type { IpaLessonSummary } from '#/features/sounds/pronunciation/newer-course';
import { isSafeAddress } from '#/services/safe-address';

/** What follows a lesson of the newer course: the first that fits. */
export function wayOnOf({ survey }: IpaLessonSummary, isRetentionFlow: boolean) {
  if (isRetentionFlow) return 'return flow';
  return survey?.url && isSafeAddress(survey.url) ? 'survey' : 'list';
}
