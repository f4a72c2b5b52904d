import type { LeagueGroups, LeagueRow, LeagueStanding } from '../records';

export type Group = 'up' | 'remain' | 'down';

/** A line of the list: a learner, or a band, which is the title between two groups. */
export type Line = { group: Group; row: LeagueRow } | { group: 'up' | 'down'; row?: undefined };

/**
 * Joins the groups into one list, with a band below the learners who go up, and one above those who go down.
 */
export function linesOf(groups: LeagueGroups): Line[] {
  const rowsOf = (group: Group) =>
    (groups[`${group}_rank_users`] ?? []).map((row): Line => ({ group, row }));
  const band = (group: 'up' | 'down'): Line[] => (rowsOf(group).length ? [{ group }] : []);
  return [...rowsOf('up'), ...band('up'), ...rowsOf('remain'), ...band('down'), ...rowsOf('down')];
}

/** How many places the learner has gained. Negative if they have fallen, 0 if a position isn't known. */
export const placesGained = ({ previous_position, current_position }: LeagueStanding) =>
  previous_position && current_position ? previous_position - current_position : 0;

/**
 * Returns the index of the line at this position, or -1. If learners share the position, the last one
 * counts.
 */
export const indexAtPosition = (lines: Line[], position?: number) =>
  lines.findLastIndex(({ row }) => row !== undefined && row.user_position === position);

export const nameOf = ({ user_name }: Pick<LeagueRow, 'user_name'>) =>
  user_name || 'Học viên THE LUMORA';

/** What a screen reader says for a learner's row. */
export const labelOf = (row: LeagueRow, isOwn: boolean) =>
  `Hạng ${row.user_position ?? '–'}: ${nameOf(row)}${isOwn ? ' (bạn)' : ''}, ${row.user_score ?? 0} KN`;
