/** The hops begin while the found sentence fades, and run down the column as a wave. */
const FIRST_HOP = 400;
const BETWEEN_HOPS = 200;

/**
 * When the sentence at `index` hops after the one at `foundLast` has left, in milliseconds. Those
 * above the gap stay, and so does the one that is now at the top.
 */
export function hopDelay(index: number, foundLast: number, isFound: readonly boolean[]) {
  const leftAbove = (from: number) => isFound.slice(from, index).filter((found) => !found).length;
  if (index <= foundLast || isFound[index] || leftAbove(0) === 0) return undefined;
  return FIRST_HOP + BETWEEN_HOPS * leftAbove(foundLast + 1);
}
