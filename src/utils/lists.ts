/** Shuffles the list in place. A caller that still needs the old order passes a copy. */
export function shuffle<Item>(list?: Item[] | null): Item[] {
  if (!list) return [];
  for (let last = list.length - 1; last > 0; last--) {
    const picked = Math.floor(Math.random() * (last + 1));
    [list[last], list[picked]] = [list[picked]!, list[last]!];
  }
  return list;
}

/** Splits a list in half. If the number of items is odd, the first half is the longer one. */
export function splitArrToTwoArrs<Item>(list?: Item[] | null) {
  const half = Math.ceil((list?.length ?? 0) / 2);
  return { childArr1: list?.slice(0, half), childArr2: list?.slice(half) };
}
