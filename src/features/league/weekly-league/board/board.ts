import { linesOf } from '../position/standing';
import type { LeagueGroups } from '../records';

/** The number of learners on the podium. The list below doesn't repeat them. */
const BEST = 3;

export function boardOf(groups: LeagueGroups) {
  const all = linesOf(groups);
  // If learners share a place, more than three can be among the best. The podium has no room for the rest,
  // so they stay in the list.
  const best = all.filter(({ row }) => (row?.user_position ?? Infinity) <= BEST).slice(0, BEST);
  return {
    podium: best.flatMap(({ row }) => row ?? []),
    lines: all.filter((line) => !best.includes(line)),
  };
}

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/**
 * How many whole days are left. If the clocks change in between, the extra or missing hour doesn't count.
 */
export function daysUntil(end: string) {
  const now = new Date();
  const then = new Date(end);
  const shift = (then.getTimezoneOffset() - now.getTimezoneOffset()) * MINUTE;
  return Math.max(0, Math.floor((then.getTime() - now.getTime() - shift) / DAY));
}
