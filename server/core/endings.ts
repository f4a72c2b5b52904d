import type { Learner } from './learner';

/** A lesson of one of the courses. Ids are only unique within a course. */
export interface CourseLesson {
  course: 'road' | 'listening' | 'sounds';
  id: number;
}

declare module './learner' {
  interface Learner {
    /**
     * How often the learner has finished each lesson, by its course and id. The lesson that was finished last
     * comes last.
     */
    endings?: Record<string, number>;
  }
}

const keyOf = ({ course, id }: CourseLesson) => `${course}-${id}`;

const endingsOf = ({ endings }: Pick<Learner, 'endings'>, lesson: CourseLesson) =>
  endings?.[keyOf(lesson)] ?? 0;

export function countEnding(learner: Learner, lesson: CourseLesson) {
  const { [keyOf(lesson)]: times = 0, ...others } = learner.endings ?? {};
  learner.endings = { ...others, [keyOf(lesson)]: times + 1 };
}

/** The higher, the later the learner last finished the lesson. -1 if they never did. */
export const lastEnding = ({ endings = {} }: Learner, lesson: CourseLesson) =>
  Object.keys(endings).indexOf(keyOf(lesson));

/**
 * A lesson of a plan. `endedBefore` is how often the learner had finished it before they got the plan,
 * because it only counts as done once they have finished it again.
 */
export interface PlannedLesson extends CourseLesson {
  endedBefore: number;
}

export const planLesson = (
  learner: Pick<Learner, 'endings'>,
  lesson: CourseLesson,
): PlannedLesson => ({
  ...lesson,
  endedBefore: endingsOf(learner, lesson),
});

/** The plan's lessons that are still to do. */
export const lessonsLeft = (learner: Learner, { lessons }: { lessons: PlannedLesson[] }) =>
  lessons.filter((lesson) => endingsOf(learner, lesson) <= lesson.endedBefore);

/** Whether the learner does the lesson for a mission or a plan. */
export const isPlanned = (learner: Learner, { course, id }: CourseLesson) =>
  [learner.discovery?.isOpen && learner.discovery, learner.choicePlan, learner.energyPlan]
    .flatMap((plan) => (plan ? lessonsLeft(learner, plan) : []))
    .some((lesson) => lesson.course === course && lesson.id === id);
