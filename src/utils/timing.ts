/**
 * Makes the store's `idSearch` for a topic that the learner picks: a random number, "_" and the topic's id.
 * The random number makes the road react even if the same topic is picked again.
 */
export const randomNewId = (id: string | number) => `${Math.random()}_${id}`;

/**
 * Debounces an action: it runs when there has been no call for `wait` milliseconds, with the arguments of
 * the last call. With `isImmediate`, it runs at the first call instead, and calls during the wait only
 * restart the wait.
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

/** How long a learner has to wait at most when they can do nothing else, in milliseconds. */
export const PATIENCE = 10_000;

/**
 * Returns a promise that is rejected if the answer takes longer than `PATIENCE`. Use it for answers without
 * which the learner can't continue.
 */
export const soon = <Answer>(answer: Promise<Answer>) =>
  new Promise<Answer>((resolve, reject) => {
    const patience = setTimeout(reject, PATIENCE, { problem: 'TIMEOUT_ERROR' });
    answer.then(resolve, reject).finally(() => clearTimeout(patience));
  });
