import { updateStatusLearningTrail } from '#/features/study-requests/actions';
import { openLearnHome } from '#/features/way-in/enter-app';
import { navigationRef, pop } from '#/services/navigation';
import { store } from '#/store/store';

/** The Learn tab with nothing beneath or above it. Its road loads anew. */
export const resetToHome = openLearnHome;

/**
 * A lesson that was opened from the Gym's locked course has no way back there. Ends that trail and
 * leads home; false, and nothing happens, where the learner is on none.
 */
export function leaveTrail() {
  if (!store.getState().gym.is_learning_trail) return false;
  resetToHome();
  store.dispatch(updateStatusLearningTrail({ data: { is_learning_trail: false } }));
  return true;
}

export function closeScreensAbove(routeKey: string) {
  const keys = navigationRef.getRootState()?.routes.map(({ key }) => key) ?? [];
  const above = keys.length - 1 - keys.indexOf(routeKey);
  if (above > 0 && keys.includes(routeKey)) pop(above);
}
