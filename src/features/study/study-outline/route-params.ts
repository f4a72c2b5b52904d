/*
 * Declares the params of the outline and summary routes, and adds them to the navigation service's
 * types.
 */
import type { SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { LearnTypeOutline } from '#/features/study/study-lessons/records';
import type { Id } from '#/utils/id';

export interface OutlineScreenParams extends OfPlan {
  lesson_id?: Id | null;
  /** The part whose tab is selected first. Default: the basic one. */
  init_tab_bar?: LearnTypeOutline;
  /** Unused. */
  isFromLearnFeed?: boolean;
}

/**
 * Interfaces of the same name merge, so this extends `RouteParams` without an edit to the service
 * itself.
 */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.OUTLINE_SCREEN]: OutlineScreenParams;
    [SCREEN_NAME.SUMMARY_SCREEN]: { lesson_id?: Id };
  }
}
