import type { LibraryVideoEntry, TopicPage, VideoPage } from '../requests';

/**
 * How `usePages` reads videos from a reply. The reply is a page, or a plain list for a recommended topic.
 */
export const videoPages = {
  read: (reply?: VideoPage | LibraryVideoEntry[]) =>
    Array.isArray(reply)
      ? { items: reply }
      : { items: reply?.list_video ?? [], totalPages: reply?.total_page },
  idOf: ({ id }: LibraryVideoEntry) => id,
};

export const topicPages = {
  dataOf: (page: number) => ({ page }),
  read: (reply?: TopicPage) => ({ items: reply?.topics ?? [], totalPages: reply?.total_page }),
  idOf: ({ api_link }: { api_link: string }) => api_link,
};
