import { currentFlows, type Flows } from '#/features/course/learn-feed/flows';

/** The plan that a lesson was opened from. Each screen of the lesson passes this on to the next one. */
export interface OfPlan {
  /** The server has picked the plan by the learner's energy. */
  fromLearningPlan?: boolean;
  /** The learner has put the plan together by their own choices. */
  fromLearningChoice?: boolean;
}

/** Picks the plan out of a screen's parameters, to pass it on to the next screen. */
export const planOf = ({ fromLearningPlan, fromLearningChoice }: OfPlan): OfPlan => ({
  fromLearningPlan,
  fromLearningChoice,
});

/** Whether the learner returns to a plan after the lesson. */
export function isOfPlan(lesson: OfPlan, flows?: Pick<Flows, 'isLearningChoiceFlow'>) {
  if (lesson.fromLearningPlan) return true;
  return !!lesson.fromLearningChoice && (flows ?? currentFlows()).isLearningChoiceFlow;
}
