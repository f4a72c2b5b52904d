import { useRef } from 'react';

/**
 * Guards against double taps. After a tap, it ignores all others until `window` milliseconds have passed
 * without any. The `useSingleAction` of `single-action.ts` doesn't wait for such a pause.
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

/** The same guard under another name, so that a component can also use the one of `single-action.ts`. @public */
export function useSingleActionPlush(window?: number) {
  const { singleAction } = useSingleAction(window);
  return { singleActionPlush: singleAction };
}
