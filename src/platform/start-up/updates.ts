import { reloadAppAsync } from 'expo';
import * as Updates from 'expo-updates';
import { AppState } from 'react-native';

/**
 * Whoever was away for less (ms) only glanced at another app or at a question of the system, and
 * wants to find the lesson as it was.
 */
const LONG_AWAY = 5 * 60_000;

let isReady = false;

async function load() {
  const { isAvailable } = await Updates.checkForUpdateAsync();
  if (isAvailable) isReady = (await Updates.fetchUpdateAsync()).isNew;
}

/** Starts the app's scripts over: the newest ones that are on the device. */
export const reloadScripts = (): Promise<void> =>
  Updates.isEnabled && !__DEV__ ? Updates.reloadAsync() : reloadAppAsync('Reload');

/**
 * Looks for newer scripts now and whenever the learner comes back to the app. What has been found
 * takes over at the next return after a longer absence, or at the next start.
 */
export function watchForUpdates(): () => void {
  if (!Updates.isEnabled || __DEV__) return () => {};
  let leftAt: number | undefined;
  const look = () => void load().catch(() => {});

  look();
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'background') leftAt = Date.now();
    if (state !== 'active' || leftAt === undefined) return;
    const isBackLate = Date.now() - leftAt >= LONG_AWAY;
    leftAt = undefined;
    if (isReady && isBackLate) void reloadScripts();
    else look();
  });
  return () => subscription.remove();
}
