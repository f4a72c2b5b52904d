/** A new text that ends in the id, so that picking the same topic twice is seen as a new request. */
export const randomNewId = (id: string | number) => `${Math.random()}_${id}`;

/**
 * Runs the action when no call has come for `wait` milliseconds, with the last call's arguments.
 * With `isImmediate` it runs at the first call instead, and calls during the wait only restart it.
 */
export function debounce<Args extends unknown[]>(
  action: (...args: Args) => void,
  wait: number,
  isImmediate = false,
) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (...args: Args) => {
    const isFirst = timer === undefined;
    clearTimeout(timer);
    timer = setTimeout(() => {
      timer = undefined;
      if (!isImmediate) action(...args);
    }, wait);
    if (isImmediate && isFirst) action(...args);
  };
}
