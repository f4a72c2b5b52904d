import type { LearnFeedProgress } from '#/features/accounts/store/statistic';

/** For a stage that doesn't say how many levels it has. */
const USUAL_LEVELS = 2;

/** A stretch of the road in levels; `end` belongs to the next one. */
export interface Stage {
  begin: number;
  end: number;
}

/** The stages of the road, one behind the other. */
export function stagesOf({ stage_level = [] }: LearnFeedProgress): Stage[] {
  let end = 0;
  return [...stage_level]
    .sort((a, b) => (a.stage ?? 0) - (b.stage ?? 0))
    .map(({ level_quantity }) => {
      const begin = end;
      end += level_quantity || USUAL_LEVELS;
      return { begin, end };
    });
}
