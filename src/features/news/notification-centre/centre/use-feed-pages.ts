import { usePages } from '#/components/paged-list/use-pages';
import type { Id } from '#/utils/id';

import type { FeedPage, FeedResponse, FeedTab } from '../records';
import { requestFeedNoti } from '../requests';

export const tabOf = (feed: FeedResponse | undefined, type: FeedTab['type']) =>
  feed?.tabs?.find((tab) => tab.type === type);

export interface TabProps {
  /** As the centre's first reply has it. */
  data?: FeedTab;
  /** Hears with each further page whether the tab holds anything new. */
  onNews: (hasNews: boolean) => void;
}

interface Options<Item> extends TabProps {
  type: FeedTab['type'];
  /** Gives the same list for the same page. */
  itemsOf: (page: FeedPage) => Item[] | undefined;
  idOf: (item: Item) => Id;
}

/** What a tab lists. The centre's first reply brings the first page of the current one. */
export function useFeedPages<Item>({ type, data: first, itemsOf, idOf, onNews }: Options<Item>) {
  const given = first?.is_current ? first.data : undefined;

  return usePages(requestFeedNoti, {
    dataOf: (page) => ({ tab_type: type, page }),
    read(reply) {
      // A tab that the server leaves out is empty.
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
