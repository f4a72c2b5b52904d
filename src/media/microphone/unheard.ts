import { useSyncExternalStore } from 'react';

import { useSelector } from '#/store/selectors';

/**
 * The number of unheard takes in a row after which the microphone or the scoring seems to be out of order.
 */
const MOST_UNHEARD = 2;

let unheard = 0;
/** What `unheard` was before the latest take. */
let unheardBefore = 0;
const listeners = new Set<() => void>();

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function setUnheard(count: number) {
  unheard = count;
  listeners.forEach((listener) => listener());
}

/**
 * Counts the takes in a row that weren't heard. Called once for each take: by the permission check if the
 * learner refused the microphone, by `failure.ts` if the microphone failed, otherwise by the code that judges
 * the take. Takes that were ended early aren't counted.
 *
 * A refusal has to be counted, because some browsers don't report it: they go on saying that they would ask.
 */
export function noteTake(isHeard: boolean) {
  unheardBefore = unheard;
  setUnheard(isHeard ? 0 : unheard + 1);
}

/**
 * Counts the latest take as unheard after all, because its words were recognised but then got no answer.
 * Called by talks in which the server answers in a second step. Not for typed turns.
 */
export const noteUnanswered = () => setUnheard(unheardBefore + 1);

/** Whether the learner has refused the microphone for good, or has none. */
const useMicrophoneShut = () =>
  useSelector(({ micPermission: { permissionStatusMic: status } }) =>
    ['blocked', 'unavailable'].includes(status ?? ''),
  );

/** Whether the learner can't be heard at all. Steps then let them continue without speaking. */
export function useUnheard() {
  const isOutOfOrder = useSyncExternalStore(subscribe, () => unheard >= MOST_UNHEARD);
  return useMicrophoneShut() || isOutOfOrder;
}
