/**
 * Returns which chips are used in the sentence. If several chips have the same word, those that come first
 * in `pressed` count as used.
 */
export function placedChips(
  words: readonly string[],
  placed: readonly string[],
  pressed: readonly number[],
) {
  const left = [...placed];
  const chips = new Set<number>();
  for (const chip of [...pressed, ...words.keys()]) {
    const place = chips.has(chip) ? -1 : left.indexOf(words[chip]!);
    if (place < 0) continue;
    left.splice(place, 1);
    chips.add(chip);
  }
  return chips;
}
