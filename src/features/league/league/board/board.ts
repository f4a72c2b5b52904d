import { linesOf, type Line } from '../position/standing';
import type { LeagueGroups } from '../records';

/** So many stand on the podium, and only there. */
const BEST = 3;

const standsOnPodium = ({ row }: Line) => (row?.user_position ?? Infinity) <= BEST;

export function boardOf(groups: LeagueGroups) {
  const all = linesOf(groups);
  return {
    podium: all.flatMap((line) => (line.row && standsOnPodium(line) ? line.row : [])),
    lines: all.filter((line) => !standsOnPodium(line)),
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
