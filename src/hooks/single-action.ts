import { useRef } from 'react';

/**
 * Guards against double taps. The `useSingleAction` of this file allows another tap after a while, even if
 * the learner keeps tapping. The one of `quiet-single-action.ts` waits for a pause.
 */

/** How long a tap blocks the next one by default, in milliseconds. */
const WINDOW = 300;

/**
 * Runs an action, and blocks further calls for `window` milliseconds. A blocked call starts this timer too,
 * so it may end the next block early.
 */
export function useSingleAction(window = WINDOW) {
  const isBusy = useRef(false);

  function singleAction<Arguments extends unknown[]>(
    action: (...args: Arguments) => void,
    ...args: Arguments
  ) {
    setTimeout(() => {
      isBusy.current = false;
    }, window);
    if (isBusy.current) return;
    isBusy.current = true;
    action(...args);
  }

  return { singleAction };
}

/**
 * Runs only the last call of a burst, `delay` milliseconds later, even if the component has unmounted by
 * then.
 */
export function useDelaySingleAction(delay = WINDOW) {
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);

  function delaySingleAction<Arguments extends unknown[]>(
    action: (...args: Arguments) => void,
    ...args: Arguments
  ) {
    clearTimeout(waiting.current);
    waiting.current = setTimeout(() => action(...args), delay);
  }

  return { delaySingleAction };
}
