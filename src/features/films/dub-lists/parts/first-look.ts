import { useEffect, useState } from 'react';

import type { PagingStatus } from '#/components/paged-list/paging';

/** How long the placeholders are shown at least, in milliseconds, while the pictures load. */
const FIRST_LOOK_MS = 1000;

/**
 * Returns the pages unchanged, except during the first second after `hasBegun` becomes true. Then they look
 * as if they were still loading.
 */
export function useFirstLook<Pages extends PagingStatus>(pages: Pages, hasBegun: boolean): Pages {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (!hasBegun) return;
    const timer = setTimeout(setOver, FIRST_LOOK_MS, true);
    return () => clearTimeout(timer);
  }, [hasBegun]);
  return hasBegun && !isOver ? { ...pages, isLoading: true, next: 'none' } : pages;
}
