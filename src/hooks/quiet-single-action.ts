import { useRef } from 'react';

/**
 * Guards against double taps that open again only after a pause: every tap, also a dropped one,
 * starts the window anew. The `useSingleAction` of `single-action.ts` opens while taps go on.
 */
export function useSingleAction(window = 300) {
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  function singleAction<Arguments extends unknown[]>(
    action: (...args: Arguments) => void,
    ...args: Arguments
  ) {
    const isBusy = pause.current !== undefined;
    clearTimeout(pause.current);
    pause.current = setTimeout(() => {
      pause.current = undefined;
    }, window);
    if (!isBusy) action(...args);
  }

  return { singleAction };
}

/** The same guard under a name of its own, for components that use both kinds. */
export function useSingleActionPlush(window?: number) {
  const { singleAction } = useSingleAction(window);
  return { singleActionPlush: singleAction };
}
