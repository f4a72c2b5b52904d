import type { LearnFeedProgress } from '#/features/account/accounts/store/statistic';

/** For a stage that doesn't say how many levels it has. */
const USUAL_LEVELS = 2;

/** A stretch of the road in levels; `end` belongs to the next one. */
export interface Stage {
  begin: number;
  end: number;
}

/** The levels of the whole road, where the server doesn't tell. */
const USUAL_TOTAL = 150;

export const totalOf = ({ complete_level = NaN, not_complete_level = NaN }: LearnFeedProgress) =>
  complete_level + not_complete_level || USUAL_TOTAL;

/** The stages of the road, one behind the other. Without any, the road is one stretch. */
export function stagesOf(progress: LearnFeedProgress): Stage[] {
  const { stage_level = [] } = progress;
  if (!stage_level.length) return [{ begin: 0, end: totalOf(progress) }];
  let end = 0;
  return [...stage_level]
    .sort((a, b) => (a.stage ?? 0) - (b.stage ?? 0))
    .map(({ level_quantity }) => {
      const begin = end;
      end += level_quantity || USUAL_LEVELS;
      return { begin, end };
    });
}
