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
 * Opens a screen for a learner who has just signed in, even if they have pressed Back meanwhile. If they
 * have begun something else, such as a lesson, the screen waits until they are done with it.
 */
export function leadIn(go: () => void) {
  if (isAmongForms() || isOnGround()) go();
  else takeTurnAnywhere(go, isAmongForms);
}

/**
 * Opens the Learn home if the server can't say which screen comes next. Does nothing after a sign-out, which
 * leads to the start screen.
 */
export function openLearnHomeAfter(failure: Failure) {
  if (!isSignedOut(failure)) openLearnHome();
}

export const openOnboarding = (level?: LevelListResponse) => navigate(onboardingRouteOf(level));

/** Opens the Learn home, or the onboarding if the learner hasn't finished it. */
export function openHomeOf(level?: LevelListResponse, onboard = openOnboarding) {
  if (homeRouteOf(level) === STACK_NAME.BOTTOM_TAB) openLearnHome();
  else onboard(level);
}

/** An empty reply doesn't mean that the learner is new, so it must not lead into the onboarding. */
const onboardNewLearner = (level?: LevelListResponse) =>
  level ? openOnboarding(level) : openLearnHome();

/**
 * Leads a learner who has just signed in into the app: to the onboarding if they haven't finished it, and
 * otherwise to the Learn home. This doesn't depend on a screen, so it also works if they have pressed Back
 * meanwhile. Resolves when the next screen shows or is waiting to open. The result is false if the server
 * couldn't say which screen it is.
 *
 * If a screen must stay busy until then, call its request's `onSuccess` only after this has resolved, as
 * `signIn` does.
 */
export const enterApp = (onboard = onboardNewLearner) =>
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
        // A newer request has replaced this one, and opens the next screen.
        onReplaced: () => resolve(true),
      }),
    );
  });
