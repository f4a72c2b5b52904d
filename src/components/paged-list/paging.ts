export interface Page<Item> {
  items: readonly Item[];
  /**
   * The number of pages in the whole list. By default, the number known from the pages before, or 1 if this
   * is the first page.
   */
  totalPages?: number;
}

/** A first page that came with the reply to another request. It may lack `items`. */
export type FirstPage<Item> = Partial<Page<Item>>;

/** A request for a page. Its reply is ignored if there has been a newer request since. */
export interface Ask {
  page: number;
  isPulled?: boolean;
}

export interface Paging<Item> {
  /** Identifies what is listed. Pages of different queries are never joined. */
  query: string;
  /**
   * The items of the `FirstPage` that the screen passed in. If the screen passes other items, the list
   * starts again.
   */
  given?: readonly Item[];
  /** The items so far. After a change of query, the old ones stay until the new first page replaces them. */
  items: readonly Item[];
  /**
   * The number of the last page that has arrived. The next request is for the page after it, so that a
   * failed page isn't skipped.
   */
  arrived: number;
  totalPages: number;
  asked?: Ask;
  failedPage?: number;
}

export type PagingEvent<Item> =
  | { type: 'query'; query: string; firstPage?: FirstPage<Item> }
  | { type: 'reload'; isPulled?: boolean }
  | { type: 'nearEnd' }
  | { type: 'retry' }
  | { type: 'answer'; ask: Ask; page: Page<Item>; idOf: (item: Item) => string | number }
  | { type: 'failure'; ask: Ask }
  | { type: 'edit'; edit: (items: readonly Item[]) => readonly Item[] };

export function startPaging<Item>(query: string, firstPage?: FirstPage<Item>): Paging<Item> {
  if (!firstPage) return { query, items: [], arrived: 0, totalPages: 0, asked: { page: 1 } };
  const { items: given, totalPages = 1 } = firstPage;
  // Without items there is no list to continue, so there are no further pages.
  return {
    query,
    given,
    items: given ?? [],
    arrived: 1,
    totalPages: given?.length ? totalPages : 1,
  };
}

const asking = <Item>(state: Paging<Item>, asked: Ask) => ({
  ...state,
  asked,
  failedPage: undefined,
});

/** Removes duplicates. Items come twice if the list has grown on the server between two pages. */
function joined<Item>(items: readonly Item[], idOf: (item: Item) => string | number) {
  const ids = new Set<string | number>();
  return items.filter((item) => !ids.has(idOf(item)) && ids.add(idOf(item)));
}

export function paging<Item>(state: Paging<Item>, event: PagingEvent<Item>): Paging<Item> {
  switch (event.type) {
    case 'query':
      if (event.firstPage) return startPaging(event.query, event.firstPage);
      return { ...startPaging<Item>(event.query), items: state.items };
    case 'reload':
      return asking(state, { page: 1, isPulled: event.isPulled });
    case 'nearEnd':
      return statusOf(state).next === 'due' ? asking(state, { page: state.arrived + 1 }) : state;
    case 'retry':
      return state.failedPage ? asking(state, { page: state.failedPage }) : state;
    case 'answer': {
      const { ask, page, idOf } = event;
      if (ask !== state.asked) return state;
      const { totalPages = ask.page > 1 ? state.totalPages : 1 } = page;
      const items = joined([...(ask.page > 1 ? state.items : []), ...page.items], idOf);
      // Without rows the learner can't scroll near the end, so the next page is requested right away.
      const asked = !items.length && ask.page < totalPages ? { page: ask.page + 1 } : undefined;
      const { query, given } = state;
      return { query, given, items, arrived: ask.page, totalPages, asked };
    }
    case 'failure':
      if (event.ask !== state.asked) return state;
      return { ...state, asked: undefined, failedPage: event.ask.page };
    case 'edit':
      return { ...state, items: event.edit(state.items) };
  }
}

export interface PagingStatus {
  /** The list is loading and has nothing of this query to show yet. */
  isLoading: boolean;
  /** The latest request for a page has failed. */
  isFailed: boolean;
  isPulled: boolean;
  /**
   * The state of the page after the last row. `none`: there is no such page. `due`: it hasn't been requested
   * yet. `waiting`: a request is under way. `failed`: it is requested again only when the learner presses.
   */
  next: 'none' | 'due' | 'waiting' | 'failed';
}

function nextOf({ items, arrived, totalPages, asked, failedPage }: Paging<unknown>) {
  // A new query has failed, so the old rows are still shown. The learner can retry the new query.
  if (!arrived && items.length && failedPage) return 'failed';
  if (arrived >= totalPages) return 'none';
  if (asked) return 'waiting';
  return failedPage && failedPage > 1 ? 'failed' : 'due';
}

export function statusOf(state: Paging<unknown>): PagingStatus {
  const { items, arrived, asked, failedPage } = state;
  const isPulled = !!asked?.isPulled;
  return {
    isLoading: !!asked && !isPulled && (!arrived || !items.length),
    isFailed: !!failedPage,
    isPulled,
    next: nextOf(state),
  };
}
