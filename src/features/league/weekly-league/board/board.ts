import { linesOf } from '../position/standing';
import type { LeagueGroups } from '../records';

/** So many stand on the podium, and only there. */
const BEST = 3;

export function boardOf(groups: LeagueGroups) {
  const all = linesOf(groups);
  // Learners may share a place: whoever finds no step free is listed.
  const best = all.filter(({ row }) => (row?.user_position ?? Infinity) <= BEST).slice(0, BEST);
  return {
    podium: best.flatMap(({ row }) => row ?? []),
    lines: all.filter((line) => !best.includes(line)),
  };
}

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** Whole days from now. A change to summer time in between makes none of them longer. */
export function daysUntil(end: string) {
  const now = new Date();
  const then = new Date(end);
  const shift = (then.getTimezoneOffset() - now.getTimezoneOffset()) * MINUTE;
  return Math.max(0, Math.floor((then.getTime() - now.getTime() - shift) / DAY));
}
