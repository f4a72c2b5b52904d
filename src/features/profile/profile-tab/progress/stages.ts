import type { LearnFeedProgress } from '#/features/account/accounts/store/statistic';

/** The number of levels in a stage, if the server doesn't send it. */
const USUAL_LEVELS = 2;

/**
 * The levels of a stage, counted from 0 along the whole road. `end` is the first level of the next stage.
 */
export interface Stage {
  begin: number;
  end: number;
}

/** The number of levels on the whole road, if the server doesn't send it. */
const USUAL_TOTAL = 150;

export const totalOf = ({ complete_level = NaN, not_complete_level = NaN }: LearnFeedProgress) =>
  complete_level + not_complete_level || USUAL_TOTAL;

/** Returns the stages of the road in order. If the server sends none, the whole road is one stage. */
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
