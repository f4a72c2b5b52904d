import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';

import type { LevelListResponse } from './levels';

/**
 * Returns the first screen of the learner's onboarding. There are two onboardings, and the server decides
 * who gets which.
 */
export const onboardingRouteOf = (level?: LevelListResponse) =>
  level?.communicate_onboard_ab_type === 'B'
    ? SCREEN_NAME.QUESTION_START_SCREEN
    : SCREEN_NAME.NAME_INPUT;

/**
 * Returns the learner's first screen after the start or a sign-in: the tabs, or the onboarding if they
 * haven't finished it.
 */
export const homeRouteOf = (level?: LevelListResponse) =>
  level?.is_completed_on_board ? STACK_NAME.BOTTOM_TAB : onboardingRouteOf(level);
