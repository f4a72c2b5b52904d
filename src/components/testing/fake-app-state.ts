import { AppState, type AppStateStatus } from 'react-native';

/** Who listens for the learner leaving the app or coming back. */
export const appListeners = new Set<(state: AppStateStatus) => void>();
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  appListeners.add(listener);
  return { remove: () => appListeners.delete(listener) };
});

/** Puts the app into the background, or brings it back. */
export function changeAppState(state: AppStateStatus) {
  AppState.currentState = state;
  appListeners.forEach((listener) => listener(state));
}
