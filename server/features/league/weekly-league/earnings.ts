import { today, weekDays } from '../../../core/days';
import type { Learner } from '../../../core/learner';
import { sum } from '../../../core/sum';

declare module '../../../core/learner' {
  interface Learner {
    /** By the activity and its turn, so that asking twice earns nothing more. */
    earnings?: Record<string, Earning>;
  }
}

export interface Earning {
  /** Written "YYYY-MM-DD". */
  day: string;
  activity_score: number;
  bonus_score: number;
}

export const worth = ({ activity_score, bonus_score }: Earning) => activity_score + bonus_score;

/** The points of each of these days: what lessons have earned, and one for each minute. */
export const scores = ({ secondsByDay = {}, earnings = {} }: Learner, days = weekDays()) =>
  days.map(
    (day) =>
      Math.floor((secondsByDay[day] ?? 0) / 60) +
      sum(Object.values(earnings).map((earning) => (earning.day === day ? worth(earning) : 0))),
  );

/** The first one first. */
export const learningDays = ({ secondsByDay = {}, earnings = {} }: Learner) =>
  [
    ...new Set([...Object.keys(secondsByDay), ...Object.values(earnings).map(({ day }) => day)]),
  ].sort();

/** Of all weeks. */
export const totalScore = (learner: Learner) => sum(scores(learner, learningDays(learner)));

/** Whoever asks again for the same thing gets the same answer. */
export const earnOnce = (
  learner: Learner,
  what: string,
  activity_score: number,
  bonus_score = 0,
): Earning => ((learner.earnings ??= {})[what] ??= { day: today(), activity_score, bonus_score });
