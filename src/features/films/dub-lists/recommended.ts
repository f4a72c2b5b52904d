import { usePages } from '#/components/paged-list/use-pages';
import type { DubVideoEntry, RecommendSection } from '#/features/films/videos/records';

import { getListVideoTopic, type DubVideoPage } from './requests';

/** How `usePages` requests films to dub, and reads them from a reply. */
export const dubPages = {
  dataOf: (page: number) => ({ page }),
  read: (reply?: DubVideoPage) => ({ items: reply?.videos ?? [], totalPages: reply?.total_page }),
  idOf: ({ id }: DubVideoEntry) => id,
};

/**
 * The recommended films, for a `PagedScroll`. `section` is the first page. The later pages come from the
 * list of all films.
 */
export const useRecommended = (section?: RecommendSection) =>
  usePages(getListVideoTopic, {
    ...dubPages,
    // Leaves out the number of pages, because `section` already contains it.
    read: (reply) => ({ items: reply?.videos ?? [] }),
    firstPage: { items: section?.videos, totalPages: section?.total_page },
  });
