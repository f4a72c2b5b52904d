import { countEnding } from '../../../core/endings';
import type { Learner } from '../../../core/learner';
import { listeningStages, type ListeningLesson, type ListeningStage } from './course';

declare module '../../../core/learner' {
  interface Learner {
    listening?: {
      /** The ids of the finished lessons. */
      done: number[];
      /** The score of each step, by the number of the run and the id of the step. */
      scores: Record<number, Record<number, number>>;
    };
  }
}

const recordOf = (learner: Learner) => (learner.listening ??= { done: [], scores: {} });

export const isHeard = ({ listening }: Learner, { id }: ListeningLesson) =>
  listening?.done.includes(id) === true;

export const countHeard = (learner: Learner, { lessons }: ListeningStage) =>
  lessons.filter((lesson) => isHeard(learner, lesson)).length;

export const isStageDone = (learner: Learner, stage: ListeningStage) =>
  countHeard(learner, stage) === stage.lessons.length;

/**
 * The lesson to continue with, in the given stage. Without a stage, it is in the first one that isn't done.
 */
export function nextLesson(learner: Learner, stageId?: number): ListeningLesson {
  const stage =
    listeningStages.find(({ id }) => id === stageId) ??
    listeningStages.find((each) => !isStageDone(learner, each)) ??
    listeningStages.at(-1)!;
  return stage.lessons.find((lesson) => !isHeard(learner, lesson)) ?? stage.lessons[0]!;
}

export function saveStep(learner: Learner, turn: number, step: number, score: number) {
  (recordOf(learner).scores[turn] ??= {})[step] = Math.min(100, Math.max(0, score));
}

/** The mean score of a run's steps. */
export function scoreOf({ listening }: Learner, turn: number) {
  const scores = Object.values(listening?.scores[turn] ?? {});
  return scores.reduce((sum, score) => sum + score, 0) / (scores.length || 1);
}

export function finishHearing(learner: Learner, lesson: ListeningLesson) {
  countEnding(learner, { course: 'listening', id: lesson.id });
  if (!isHeard(learner, lesson)) recordOf(learner).done.push(lesson.id);
}
