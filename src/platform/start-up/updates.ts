import { reloadAppAsync } from 'expo';
import * as Updates from 'expo-updates';
import { AppState } from 'react-native';

/**
 * How long the learner has to be away, in milliseconds, before an update may restart the app. After a
 * shorter absence, they expect to find their lesson as they left it.
 */
const LONG_AWAY = 5 * 60_000;

let isReady = false;

async function load() {
  const { isAvailable } = await Updates.checkForUpdateAsync();
  if (isAvailable) isReady = (await Updates.fetchUpdateAsync()).isNew;
}

/** Restarts the app's scripts, with the newest version that is on the device. */
export const reloadScripts = (): Promise<void> =>
  Updates.isEnabled && !__DEV__ ? Updates.reloadAsync() : reloadAppAsync('Reload');

/**
 * Looks for newer scripts now, and whenever the learner comes back to the app. Scripts that have been
 * downloaded are used from the app's next start on. If the learner has been away for long, the app restarts
 * as soon as they come back.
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
