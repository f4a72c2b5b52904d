import type { Flows } from '#/features/course/learn-feed/flows';
import { isOfPlan, type OfPlan } from '#/features/course/learning-plans/of-plan';

type Ways = Pick<Flows, 'isLearningChoiceFlow' | 'isRetentionFlow'>;

/**
 * Decides what follows the last step of a lesson: the plan that it belongs to, the return flow, which sums
 * up the learner's day, or the lesson's result.
 */
export function wayFromLesson(lesson: OfPlan, flows: Ways) {
  if (isOfPlan(lesson, flows)) return 'plan';
  return flows.isRetentionFlow ? 'return flow' : 'result';
}
