import { usePages } from '#/components/paged-list/use-pages';
import type { DubVideoEntry, RecommendSection } from '#/features/films/videos/records';

import { getListVideoTopic, type DubVideoPage } from './requests';

/** Tells `usePages` how to read films to dub from a reply. */
export const dubPages = {
  dataOf: (page: number) => ({ page }),
  read: ({ videos = [], total_page }: DubVideoPage) => ({ items: videos, totalPages: total_page }),
  idOf: ({ id }: DubVideoEntry) => id,
};

/**
 * The films that a reply recommends, for a `PagedScroll`. The pages after the first one come from the list
 * of all films.
 */
export const useRecommended = (section?: RecommendSection) =>
  usePages(getListVideoTopic, {
    ...dubPages,
    // Leaves out the number of pages, because the section already contains it.
    read: ({ videos = [] }) => ({ items: videos }),
    firstPage: { items: section?.videos, totalPages: section?.total_page },
  });
