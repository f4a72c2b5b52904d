import { usePages } from '#/components/paged-list/use-pages';
import type { DubVideoEntry, RecommendSection } from '#/features/films/videos/records';

import { getListVideoTopic, type DubVideoPage } from './requests';

/** How `usePages` reads films to dub. */
export const dubPages = {
  dataOf: (page: number) => ({ page }),
  read: ({ videos = [], total_page }: DubVideoPage) => ({ items: videos, totalPages: total_page }),
  idOf: ({ id }: DubVideoEntry) => id,
};

/** The films that a reply recommends, for a `PagedScroll`: further ones come from the list of all. */
export const useRecommended = (section?: RecommendSection) =>
  usePages(getListVideoTopic, {
    ...dubPages,
    // How many pages there are, the section has said.
    read: ({ videos = [] }) => ({ items: videos }),
    firstPage: { items: section?.videos, totalPages: section?.total_page },
  });
