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
 * Ends the learning trail: the first lesson, which the learner has opened from the locked vocabulary course
 * in the Gym. As long as the trail lasts, leaving the lesson leads to the Learn tab and not back to the Gym.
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

/** Leads a learner on the learning trail home. Returns false, and does nothing, if they aren't on it. */
export function leaveTrail() {
  if (!store.getState().gym.is_learning_trail) return false;
  resetToHome();
  return true;
}

/** Goes back to the screen that offered the lesson, for a learner who hasn't begun it yet. */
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
