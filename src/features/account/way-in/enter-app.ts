import { isOnGround, takeTurnAnywhere } from '#/components/windows/turns';
import { SCREEN_NAME, STACK_NAME, type RouteName } from '#/constants/route-names';
import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';
import { getCurrentRoute, navigate, openLearnHome } from '#/services/navigation';
import { store } from '#/store/store';

import { homeRouteOf, onboardingRouteOf } from './home-route';
import type { LevelListResponse } from './levels';
import { getLevelAction } from './requests';

const FORMS: (RouteName | undefined)[] = [
  SCREEN_NAME.START_SCREEN,
  SCREEN_NAME.LOGIN_SCREEN,
  SCREEN_NAME.REGISTER_SCREEN,
  SCREEN_NAME.CONFIRM_OTP_SCREEN,
  SCREEN_NAME.CONFIRM_OTP_EMAIL_SCREEN,
  SCREEN_NAME.UPDATE_PASSWORD_SCREEN,
  SCREEN_NAME.SEARCH_PHONE_SCREEN,
  SCREEN_NAME.FORGOT_PASSWORD_SCREEN,
];

const isAmongForms = () => FORMS.includes(getCurrentRoute());

/**
 * Leads on whoever has just got their token, and may have pressed Back while it was asked for: at once from
 * among the forms, but out of no lesson that they have begun since.
 */
export function leadIn(go: () => void) {
  if (isAmongForms() || isOnGround()) go();
  else takeTurnAnywhere(go, isAmongForms);
}

/** Without an answer the learner goes on to learn; a sign-out leads to the start screen by itself. */
export function openLearnHomeAfter(failure: Failure) {
  if (!isSignedOut(failure)) openLearnHome();
}

export const openOnboarding = (level?: LevelListResponse) => navigate(onboardingRouteOf(level));

/** To the Learn home, or into the onboarding where the level reply says that it is not done. */
export function openHomeOf(level?: LevelListResponse, onboard = openOnboarding) {
  if (homeRouteOf(level) === STACK_NAME.BOTTOM_TAB) openLearnHome();
  else onboard(level);
}

/**
 * The way on once there is a token: to the Learn home, by way of the onboarding where it is not
 * done. It belongs to no screen, so a learner who has pressed Back meanwhile is led on as well.
 * Completes when the next screen shows or is due, and tells whether the server knew the way.
 *
 * A screen that stays busy until then joins it to its request, as `signIn` does.
 */
export const enterApp = (onboard: (level?: LevelListResponse) => void = openOnboarding) =>
  new Promise<boolean>((resolve) => {
    store.dispatch(
      getLevelAction({
        data: {},
        onSuccess: (level) => {
          leadIn(() => openHomeOf(level, onboard));
          resolve(true);
        },
        onFail: (failure) => {
          leadIn(() => openLearnHomeAfter(failure));
          resolve(false);
        },
        // Another screen has asked the same, and leads on.
        onReplaced: () => resolve(true),
      }),
    );
  });
