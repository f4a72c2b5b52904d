import type { LearningChoicePlan } from '#/features/course/learning-plans/records';

type Stage = 'new' | 'begun' | 'done';

/** How far the learner has come with a plan, and its current lesson. */
export function readPlan({ status, plan_details: lessons = [] }: LearningChoicePlan = {}) {
  const isDone = status === 'COMPLETED';
  const stage: Stage = lessons[0]?.is_current ? 'new' : 'begun';
  const last = lessons.findLastIndex(({ is_current }) => is_current);
  return {
    stage: isDone ? ('done' as const) : stage,
    current: lessons.find(({ is_current }) => is_current),
    /** The name of the plan's screen in analytics. */
    screenName: isDone ? 'plan_progress_3' : last > 0 ? `plan_progress_${last}` : 'plan_suggest',
  };
}
