import { AppState } from 'react-native';

/** Milliseconds in the background after which a phone may have lost its connections unnoticed. */
const LONG = 60_000;

/** Calls `listener` when the learner comes back after over a minute. Returns an unsubscribe function. */
export function onLongAbsence(listener: () => void) {
  let leftAt = Infinity;
  const states = AppState.addEventListener('change', (state) => {
    if (state === 'background') leftAt = Date.now();
    if (state !== 'active') return;
    const isLong = Date.now() - leftAt > LONG;
    leftAt = Infinity;
    if (isLong) listener();
  });
  return () => states.remove();
}
