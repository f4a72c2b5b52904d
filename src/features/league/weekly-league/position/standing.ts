import type { LeagueGroups, LeagueRow, LeagueStanding } from '../records';

export type Group = 'up' | 'remain' | 'down';

/** A line of the list: a learner, or the band that marks where a group begins or ends. */
export type Line = { group: Group; row: LeagueRow } | { group: 'up' | 'down'; row?: undefined };

/** The bands stand where the promotion ends and where the relegation begins. */
export function linesOf(groups: LeagueGroups): Line[] {
  const rowsOf = (group: Group) =>
    (groups[`${group}_rank_users`] ?? []).map((row): Line => ({ group, row }));
  const band = (group: 'up' | 'down'): Line[] => (rowsOf(group).length ? [{ group }] : []);
  return [...rowsOf('up'), ...band('up'), ...rowsOf('remain'), ...band('down'), ...rowsOf('down')];
}

/** Below 0 after a fall; 0 as well where a position is not known. */
export const placesGained = ({ previous_position, current_position }: LeagueStanding) =>
  previous_position && current_position ? previous_position - current_position : 0;

/** The line at the learner's position; the last one where learners share it, -1 without one. */
export const indexAtPosition = (lines: Line[], position?: number) =>
  lines.findLastIndex(({ row }) => row !== undefined && row.user_position === position);

export const nameOf = ({ user_name }: Pick<LeagueRow, 'user_name'>) =>
  user_name || 'Học viên THE LUMORA';

/** A learner's place, as a screen reader says it. */
export const labelOf = (row: LeagueRow, isOwn: boolean) =>
  `Hạng ${row.user_position ?? '–'}: ${nameOf(row)}${isOwn ? ' (bạn)' : ''}, ${row.user_score ?? 0} KN`;
