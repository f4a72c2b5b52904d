/** Reorders the list itself; a caller that needs the old order passes a copy. */
export function shuffle<Item>(list?: Item[] | null): Item[] {
  if (!list) return [];
  for (let last = list.length - 1; last > 0; last--) {
    const picked = Math.floor(Math.random() * (last + 1));
    [list[last], list[picked]] = [list[picked]!, list[last]!];
  }
  return list;
}

/** Two halves; an odd item goes to the first. */
export function splitArrToTwoArrs<Item>(list?: Item[] | null) {
  const half = Math.ceil((list?.length ?? 0) / 2);
  return { childArr1: list?.slice(0, half), childArr2: list?.slice(half) };
}
