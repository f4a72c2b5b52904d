/**
 * Returns the list with one item moved to another position. A position beyond the list means its nearest
 * end.
 */
export function moveItem<Item>(list: readonly Item[], from: number, to: number): Item[] {
  'worklet';
  const rest = list.filter((_, index) => index !== from);
  const place = Math.min(Math.max(to, 0), rest.length);
  return [...rest.slice(0, place), list[from]!, ...rest.slice(place)];
}
