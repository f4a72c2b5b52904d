import { useEffect, useState } from 'react';

import type { PagingStatus } from '#/components/paged-list/paging';

/** How long `useFirstLook` shows a list as still loading, in milliseconds. */
const FIRST_LOOK_MS = 1000;

/**
 * Returns the pages of a list. For the first second after `hasBegun` has become true, they look as if they
 * were still loading, so the list shows its placeholders.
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
