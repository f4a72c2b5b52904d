import type { Learner } from '../learners';

declare module '../learners' {
  interface Learner {
    /** Of all scored recordings. */
    pronunciation?: { checks: number; total: number };
  }
}

/** Counts a take into the learner's average, where what the app has sent is a score. */
export function countScore(learner: Learner, score: unknown) {
  if (typeof score !== 'number') return;
  const { checks, total } = learner.pronunciation ?? { checks: 0, total: 0 };
  learner.pronunciation = { checks: checks + 1, total: total + score };
}
