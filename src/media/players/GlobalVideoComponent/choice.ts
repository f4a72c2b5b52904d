import { useState } from 'react';

/**
 * Returns the chosen item of a list, and a function that chooses the next one. After the last item comes the
 * first. At the start, and whenever the list changes, the item at index `first` is chosen.
 */
export function useChoice<Item extends string | number>(
  items: readonly Item[],
  first: number,
  onChoose?: (item: Item) => void,
) {
  const content = items.join();
  const [choice, setChoice] = useState({ content, index: first });
  const index = choice.content === content ? choice.index : first;

  function chooseNext() {
    const next = (index + 1) % items.length;
    setChoice({ content, index: next });
    const item = items[next];
    if (item !== undefined) onChoose?.(item);
  }
  return [items[index] ?? items[0], chooseNext] as const;
}
