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

/** Milliseconds that a learner waits at most where they can do nothing else. */
export const PATIENCE = 10_000;

/** For an answer that keeps the learner where they are: it fails when it takes too long. */
export const soon = <Answer>(answer: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const patience = setTimeout(reject, PATIENCE, { problem: 'TIMEOUT_ERROR' });
    answer.then(resolve, reject).finally(() => clearTimeout(patience));
  });
