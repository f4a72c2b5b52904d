import { useRef } from 'react';

/**
 * Guards against double taps. This `useSingleAction` opens again while the learner keeps tapping;
 * the one of `quiet-single-action.ts` waits for a pause.
 */

/** How long a tap keeps the next one away, where the caller does not say. */
const WINDOW = 300;

/**
 * Drops calls that follow a call too closely. Every call, also a dropped one, opens the guard again
 * one window later.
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
 * Runs only the last call of a burst, one delay after it, also when the component has gone by then.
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
