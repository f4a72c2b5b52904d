import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { getLevelAction } from '#/features/learn-feed/store/actions';
import type { LevelListResponse } from '#/features/learn-feed/store/road';
import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';
import { navigate, setRoot } from '#/services/navigation';
import { store } from '#/store/store';

export const openLearnHome = () =>
  setRoot(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });

/** Without an answer the learner goes on to learn; a sign-out leads to the start screen by itself. */
export function openLearnHomeAfter(failure: Failure) {
  if (!isSignedOut(failure)) openLearnHome();
}

/** The server leads through the onboarding of some learners. */
export const openOnboarding = (level?: LevelListResponse) =>
  navigate(
    level?.communicate_onboard_ab_type === 'B'
      ? SCREEN_NAME.QUESTION_START_SCREEN
      : SCREEN_NAME.NAME_INPUT,
  );

/**
 * The way on once there is a token: to the Learn home, by way of the onboarding where it is not
 * done. It belongs to no screen, so a learner who has pressed Back meanwhile is led on as well.
 * Completes when the next screen shows, and tells whether the server knew the way.
 *
 * A screen that stays busy until then joins it to its request, as `signIn` does.
 */
export const enterApp = (onboard: (level?: LevelListResponse) => void = openOnboarding) =>
  new Promise<boolean>((resolve) => {
    store.dispatch(
      getLevelAction({
        data: {},
        onSuccess: (level) => {
          if (level?.is_completed_on_board) openLearnHome();
          else onboard(level);
          resolve(true);
        },
        onFail: (failure) => {
          openLearnHomeAfter(failure);
          resolve(false);
        },
        // Another screen has asked the same, and leads on.
        onReplaced: () => resolve(true),
      }),
    );
  });
