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
 * Ends the learning trail. It begins when a learner opens the locked vocabulary course in the Gym and
 * accepts the lesson offered there. Leaving that lesson leads to the Learn tab, not back to the Gym.
 */
export const endTrail = () =>
  void store.dispatch(updateStatusLearningTrail({ data: { is_learning_trail: false } }));

/** Opens the Learn tab from scratch, so that its road reloads, and closes all other screens. */
export function resetToHome() {
  openLearnHome();
  endTrail();
}

/**
 * Opens a screen that follows a lesson. It replaces the current screen. If the learner is already back on
 * the tabs, it opens above them.
 */
export const show: typeof replace = (name, ...params) => {
  const front = navigationRef.getRootState()?.routes.at(-1)?.name;
  if (front === STACK_NAME.BOTTOM_TAB) navigate(name, ...params);
  else replace(name, ...params);
};

/** If the learner is on the learning trail, leads them home and returns true. Otherwise does nothing. */
export function leaveTrail() {
  if (!store.getState().gym.is_learning_trail) return false;
  resetToHome();
  return true;
}

/**
 * Leaves a lesson that the learner hasn't begun yet: goes back to the screen that offered it, or home from
 * the learning trail.
 */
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
