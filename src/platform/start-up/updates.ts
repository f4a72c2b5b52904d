import { reloadAppAsync } from 'expo';
import * as Updates from 'expo-updates';
import { AppState } from 'react-native';

/**
 * How long the learner has to be away, in milliseconds, before an update may restart the app. After a
 * shorter absence, they expect to find their lesson as they left it.
 */
const LONG_AWAY = 5 * 60_000;

/** A phone may report a tapped push a moment after the learner is back, in milliseconds. */
const TAP_ARRIVES = 1000;

let isReady = false;
let tappedAt = -Infinity;

/**
 * Must be called when the learner has opened the app by a push or a link. A restart would lose what they want
 * to see.
 */
export const noteTap = () => void (tappedAt = Date.now());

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
 * when they come back, unless a push or a link has brought them.
 */
export function watchForUpdates(): () => void {
  if (!Updates.isEnabled || __DEV__) return () => {};
  let leftAt: number | undefined;
  let restart: ReturnType<typeof setTimeout> | undefined;
  const look = () => void load().catch(() => {});

  look();
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'background') {
      clearTimeout(restart);
      leftAt = Date.now();
    }
    if (state !== 'active' || leftAt === undefined) return;
    const since = leftAt;
    leftAt = undefined;
    if (!isReady || Date.now() - since < LONG_AWAY) return look();
    restart = setTimeout(() => tappedAt < since && void reloadScripts(), TAP_ARRIVES);
  });
  return () => {
    clearTimeout(restart);
    subscription.remove();
  };
}
