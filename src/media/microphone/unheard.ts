import { useSyncExternalStore } from 'react';

import { useSelector } from '#/store/selectors';

/** From so many unheard takes in a row on, the microphone or the scoring seems out of order. */
const MOST_UNHEARD = 2;

let unheard = 0;
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/**
 * Told once for each take: by what tells that the microphone has failed, and else by what judges the take.
 * One that was ended early doesn't count.
 */
export function noteTake(isHeard: boolean) {
  unheard = isHeard ? 0 : unheard + 1;
  listeners.forEach((listener) => listener());
}

/** The learner has refused the microphone, or has none. */
const useMicrophoneShut = () =>
  useSelector(({ micPermission: { permissionStatusMic: status } }) =>
    ['blocked', 'unavailable'].includes(status ?? ''),
  );

/** Nobody can hear the learner: they should get on without a word. */
export function useUnheard() {
  const isOutOfOrder = useSyncExternalStore(subscribe, () => unheard >= MOST_UNHEARD);
  return useMicrophoneShut() || isOutOfOrder;
}
