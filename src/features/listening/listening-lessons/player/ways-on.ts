import type { Flows } from '#/features/course/learn-feed/flows';
import { isOfPlan, type OfPlan } from '#/features/course/learning-plans/of-plan';

type Ways = Pick<Flows, 'isLearningChoiceFlow' | 'isRetentionFlow'>;

/** Decides what follows the last step of a lesson. */
export function wayFromLesson(lesson: OfPlan, flows: Ways) {
  if (isOfPlan(lesson, flows)) return 'plan';
  return flows.isRetentionFlow ? 'return flow' : 'result';
}
