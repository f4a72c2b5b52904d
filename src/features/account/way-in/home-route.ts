import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';

import type { LevelListResponse } from './levels';

/** The server leads through the onboarding of some learners. */
export const onboardingRouteOf = (level?: LevelListResponse) =>
  level?.communicate_onboard_ab_type === 'B'
    ? SCREEN_NAME.QUESTION_START_SCREEN
    : SCREEN_NAME.NAME_INPUT;

/** Where a learner is at home, by the level reply: on the tabs once the onboarding is done. */
export const homeRouteOf = (level?: LevelListResponse) =>
  level?.is_completed_on_board ? STACK_NAME.BOTTOM_TAB : onboardingRouteOf(level);
