export interface Page<Item> {
  items: readonly Item[];
  /** How many pages the list has; when absent, as many as the first page said, or one. */
  totalPages?: number;
}

/** A first page that another reply has brought, maybe without items. */
export type FirstPage<Item> = Partial<Page<Item>>;

/** A page on its way. An answer names its ask, and counts only while that is still the last one. */
export interface Ask {
  page: number;
  isPulled?: boolean;
}

export interface Paging<Item> {
  /** What is listed. Pages of different queries never join. */
  query: string;
  /** The items of a first page that was given; other ones begin the list anew. */
  given?: readonly Item[];
  /** Those of the query before stay until a first page replaces them. */
  items: readonly Item[];
  /** A page counts when it has arrived, so that none goes missing. */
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
  // Where it holds nothing, there is no list that could go on.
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

/** A list that has grown on the server meanwhile brings some items twice. */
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
      // A list without rows has no end that the learner could come near.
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
  /** There is nothing of this query to show yet. */
  isLoading: boolean;
  /** The last page that was asked for has not come. */
  isFailed: boolean;
  isPulled: boolean;
  /** The page after the last row. One that has failed waits for the learner's press. */
  next: 'none' | 'due' | 'waiting' | 'failed';
}

function nextOf({ items, arrived, totalPages, asked, failedPage }: Paging<unknown>) {
  // What was found before stays where a new search fails, and that one is still wanted.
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
