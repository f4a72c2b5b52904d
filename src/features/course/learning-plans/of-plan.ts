import { currentFlows, type Flows } from '#/features/course/learn-feed/flows';

/**
 * The kind of plan that a lesson was opened from, if any. Each screen of the lesson passes this on to the
 * next one.
 */
export interface OfPlan {
  /** The server has picked the plan to fit the learner's energy. */
  fromLearningPlan?: boolean;
  /** The server has made the plan from the learner's own choices. */
  fromLearningChoice?: boolean;
}

/** Picks the two flags of `OfPlan` out of a screen's parameters, to pass them on to the next screen. */
export const planOf = ({ fromLearningPlan, fromLearningChoice }: OfPlan): OfPlan => ({
  fromLearningPlan,
  fromLearningChoice,
});

/** Whether the learner returns to a plan after the lesson. */
export function isOfPlan(lesson: OfPlan, flows?: Pick<Flows, 'isLearningChoiceFlow'>) {
  if (lesson.fromLearningPlan) return true;
  return !!lesson.fromLearningChoice && (flows ?? currentFlows()).isLearningChoiceFlow;
}
