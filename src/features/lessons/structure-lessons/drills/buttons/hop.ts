/**
 * When a sentence has been found, those below it hop one after another, like a wave. `FIRST_HOP` is the
 * delay of the first hop, which begins while the found sentence fades. `BETWEEN_HOPS` is the time between
 * two hops. Both are in milliseconds.
 */
const FIRST_HOP = 400;
const BETWEEN_HOPS = 200;

/**
 * Milliseconds from finding the sentence at `foundLast` to the hop of the sentence at `index`. Undefined for
 * sentences that don't hop: those above `foundLast`, those already found, and the one that is now at the
 * top.
 */
export function hopDelay(index: number, foundLast: number, isFound: readonly boolean[]) {
  const leftAbove = (from: number) => isFound.slice(from, index).filter((found) => !found).length;
  if (index <= foundLast || isFound[index] || leftAbove(0) === 0) return undefined;
  return FIRST_HOP + BETWEEN_HOPS * leftAbove(foundLast + 1);
}
