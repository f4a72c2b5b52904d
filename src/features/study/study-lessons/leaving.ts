import { STACK_NAME } from '#/constants/route-names';
import {
  goBack,
  navigate,
  navigationRef,
  openLearnHome,
  pop,
  replace,
} from '#/services/navigation';
import { store } from '#/store/store';

import { updateStatusLearningTrail } from './store/actions';

/**
 * A lesson that was opened from the Gym's locked course has no way back there. That trail ends with the lesson,
 * whichever way it ends.
 */
export const endTrail = () =>
  void store.dispatch(updateStatusLearningTrail({ data: { is_learning_trail: false } }));

/** The Learn tab with nothing beneath or above it. Its road loads anew. */
export function resetToHome() {
  openLearnHome();
  endTrail();
}

/**
 * What follows a lesson takes the place of the screen in front. Where the learner has been led back to the tabs
 * already, it comes above them.
 */
export const show: typeof replace = (name, ...params) => {
  const front = navigationRef.getRootState()?.routes.at(-1)?.name;
  if (front === STACK_NAME.BOTTOM_TAB) navigate(name, ...params);
  else replace(name, ...params);
};

/** Home from a lesson of the trail. False, and nothing happens, where the learner is on none. */
export function leaveTrail() {
  if (!store.getState().gym.is_learning_trail) return false;
  resetToHome();
  return true;
}

/** Back to the screen that offered the lesson, for a learner who hasn't begun it. */
export function leaveUnbegun() {
  if (leaveTrail()) return;
  if (navigationRef.canGoBack()) goBack();
  else resetToHome();
}

export function closeScreensAbove(routeKey: string) {
  const keys = navigationRef.getRootState()?.routes.map(({ key }) => key) ?? [];
  const above = keys.length - 1 - keys.indexOf(routeKey);
  if (above > 0 && keys.includes(routeKey)) pop(above);
}
