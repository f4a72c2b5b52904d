import { today, weekDays } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import { sum } from '../../../core/sum';

declare module '../../../core/learner' {
  interface Learner {
    /**
     * What each activity has earned. The key names the run or talk, so that a repeated request earns nothing
     * more.
     */
    earnings?: Record<string, Earning>;
  }
}

export interface Earning {
  /** In the form "YYYY-MM-DD". */
  day: string;
  activity_score: number;
  bonus_score: number;
}

export const worth = ({ activity_score, bonus_score }: Earning) => activity_score + bonus_score;

/**
 * The learner's points on each of these days: what lessons have earned, plus one for each minute of
 * learning.
 */
export const scores = ({ secondsByDay = {}, earnings = {} }: Learner, days = weekDays()) =>
  days.map(
    (day) =>
      Math.floor((secondsByDay[day] ?? 0) / 60) +
      sum(Object.values(earnings).map((earning) => (earning.day === day ? worth(earning) : 0))),
  );

/** The days on which the learner has learned, the earliest first. */
export const learningDays = ({ secondsByDay = {}, earnings = {} }: Learner) =>
  [
    ...new Set([...Object.keys(secondsByDay), ...Object.values(earnings).map(({ day }) => day)]),
  ].sort();

/** The learner's points since they started. */
export const totalScore = (learner: Learner) => sum(scores(learner, learningDays(learner)));

/**
 * Gives the learner points for something, but only once. Later calls return what the first one has given.
 */
export const earnOnce = (
  learner: Learner,
  what: string,
  activity_score: number,
  bonus_score = 0,
): Earning => ((learner.earnings ??= {})[what] ??= { day: today(), activity_score, bonus_score });
