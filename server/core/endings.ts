import type { Learner } from './learner';

/** Each course counts its lessons from 1. */
export interface CourseLesson {
  course: 'road' | 'listening' | 'sounds';
  id: number;
}

declare module './learner' {
  interface Learner {
    /** How often each lesson has ended, whatever its course remembers of that. */
    endings?: Record<string, number>;
  }
}

const keyOf = ({ course, id }: CourseLesson) => `${course}-${id}`;

const endingsOf = ({ endings }: Pick<Learner, 'endings'>, lesson: CourseLesson) =>
  endings?.[keyOf(lesson)] ?? 0;

export function countEnding(learner: Learner, lesson: CourseLesson) {
  (learner.endings ??= {})[keyOf(lesson)] = endingsOf(learner, lesson) + 1;
}

/** A plan's lesson is still to be done, even where the learner has known it before. */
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

/** Those of a plan's lessons that are still to be done. */
export const lessonsLeft = (learner: Learner, { lessons }: { lessons: PlannedLesson[] }) =>
  lessons.filter((lesson) => endingsOf(learner, lesson) <= lesson.endedBefore);
