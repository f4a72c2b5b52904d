import type { SCREEN_NAME } from '#/constants/route-names';
import type { StorySummary } from '#/features/study/study-lessons/store/slice';

/** A campaign can open the story without one. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.STORY_DETAIL_SCREEN]: { item: StorySummary } | undefined;
  }
}
