import { usePages } from '#/components/paged-list/use-pages';
import { getListVideoTopic } from '#/features/videos/actions';
import type { DubVideoPage, RecommendSection } from '#/features/videos/records';

export const readVideos = ({ videos = [], total_page }: DubVideoPage) => ({
  items: videos,
  totalPages: total_page,
});

/** The films that a reply recommends, for a `PagedScroll`: further ones come from the list of all. */
export const useRecommended = (section?: RecommendSection) =>
  usePages(getListVideoTopic, {
    dataOf: (page) => ({ page }),
    // How many pages there are, the section has said.
    read: ({ videos = [] }) => ({ items: videos }),
    idOf: ({ id }) => id,
    firstPage: { items: section?.videos, totalPages: section?.total_page },
  });
