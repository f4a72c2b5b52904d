import type { SCREEN_NAME } from '#/constants/route-names';
import type { StorySummary } from '#/features/study/study-lessons/store/slice';

/** `item` may be missing, because a campaign can open the screen without a story. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.STORY_DETAIL_SCREEN]: { item: StorySummary } | undefined;
  }
}
