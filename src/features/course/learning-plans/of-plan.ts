import { currentFlows, type Flows } from '#/features/course/learn-feed/flows';

/** The plan that a lesson was opened from. Its screens hand this on, from the first one to the last. */
export interface OfPlan {
  /** One that fits the learner's energy. */
  fromLearningPlan?: boolean;
  /** One of the learner's own. */
  fromLearningChoice?: boolean;
}

/** What a screen hands on to the next one, out of all its parameters. */
export const planOf = ({ fromLearningPlan, fromLearningChoice }: OfPlan): OfPlan => ({
  fromLearningPlan,
  fromLearningChoice,
});

/** Whether a plan goes on after the lesson. */
export function isOfPlan(lesson: OfPlan, flows?: Pick<Flows, 'isLearningChoiceFlow'>) {
  if (lesson.fromLearningPlan) return true;
  return !!lesson.fromLearningChoice && (flows ?? currentFlows()).isLearningChoiceFlow;
}
