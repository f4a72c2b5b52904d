import { useEffect, useState } from 'react';

import type { PagingStatus } from '#/components/paged-list/paging';

/** So long the placeholders stay at least, while the pictures load. */
const FIRST_LOOK_MS = 1000;

/** The pages as they are, or, for the first second after `hasBegun`, as if they were loading. */
export function useFirstLook<Pages extends PagingStatus>(pages: Pages, hasBegun: boolean): Pages {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (!hasBegun) return;
    const timer = setTimeout(setOver, FIRST_LOOK_MS, true);
    return () => clearTimeout(timer);
  }, [hasBegun]);
  return hasBegun && !isOver ? { ...pages, isLoading: true, next: 'none' } : pages;
}
