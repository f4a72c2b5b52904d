import { usePages } from '#/components/paged-list/use-pages';
import type { Id } from '#/utils/id';

import type { FeedPage, FeedResponse, FeedTab } from '../records';
import { requestFeedNoti } from '../requests';

export const tabOf = (feed: FeedResponse | undefined, type: FeedTab['type']) =>
  feed?.tabs?.find((tab) => tab.type === type);

export interface TabProps {
  /** What the centre's first reply contained for this tab. */
  data?: FeedTab;
  /** Called when a page after the first has loaded, with whether the tab has anything new. */
  onNews: (hasNews: boolean) => void;
}

interface Options<Item> extends TabProps {
  type: FeedTab['type'];
  /**
   * Returns the items of a page. This must be the page's own array, because the list starts again whenever
   * it gets a different one.
   */
  itemsOf: (page: FeedPage) => Item[] | undefined;
  idOf: (item: Item) => Id;
}

/** Loads the pages of a tab. The centre's first reply already contains the first page of the current tab. */
export function useFeedPages<Item>({ type, data: first, itemsOf, idOf, onNews }: Options<Item>) {
  const given = first?.is_current ? first.data : undefined;

  return usePages(requestFeedNoti, {
    dataOf: (page) => ({ tab_type: type, page }),
    read(reply) {
      // If the server leaves out the tab, it is empty.
      const { data = {} } = tabOf(reply, type) ?? {};
      return { items: itemsOf(data) ?? [], totalPages: data.total_page };
    },
    idOf,
    firstPage: given && { items: itemsOf(given), totalPages: given.total_page },
    onLoaded(reply, page) {
      if (page > 1) onNews(!!tabOf(reply, type)?.has_new_post);
    },
  });
}
