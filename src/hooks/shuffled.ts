import { useState } from 'react';

import { shuffle } from '#/utils/lists';

/** The items in a random order, which holds for as long as they are the same by content. */
export function useShuffled<Item>(items: readonly Item[] | null | undefined): Item[] {
  const content = JSON.stringify(items);
  const draw = () => ({ content, order: shuffle([...(items ?? [])]) });
  const [drawn, setDrawn] = useState(draw);
  if (drawn.content === content) return drawn.order;

  const next = draw();
  setDrawn(next);
  return next.order;
}
