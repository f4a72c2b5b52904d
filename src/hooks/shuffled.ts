import { useState } from 'react';

import { shuffle } from '#/utils/lists';

/** The items in a random order, which stays the same until the content of the items changes. */
export function useShuffled<Item>(items: readonly Item[] | null | undefined): Item[] {
  const content = JSON.stringify(items);
  const draw = () => ({ content, order: shuffle([...(items ?? [])]) });
  const [drawn, setDrawn] = useState(draw);
  if (drawn.content === content) return drawn.order;

  const next = draw();
  setDrawn(next);
  return next.order;
}
