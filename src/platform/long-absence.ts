import { AppState } from 'react-native';

/** Behind other apps for so long (ms), a phone may have lost its lines without noticing. */
const LONG = 60_000;

/** Runs when the learner comes back to the app after a while. The result ends it. */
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
