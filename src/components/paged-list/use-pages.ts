import type { UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useReducer } from 'react';

import type { Failure } from '#/services/http/types';
import type { RequestPayload } from '#/store/answer';
import { useRequest } from '#/store/use-request';

import { showFailure } from '../toasts/show-failure';
import {
  paging,
  startPaging,
  statusOf,
  type Ask,
  type FirstPage,
  type Page,
  type PagingStatus,
} from './paging';

interface Options<Data, Reply, Item> {
  /**
   * Returns the request's data for a page. Pages are counted from 1. When the data for page 1 changes, the
   * list starts again.
   */
  dataOf: (page: number) => NoInfer<Data>;
  /** Reads the page from a reply. Returns `undefined` if the server has refused the request. */
  read: (reply: Reply, page: number) => Page<Item> | undefined;
  idOf: (item: Item) => string | number;
  /**
   * The first page, if another reply already contains it. Only the later pages are requested then. Pass the
   * reply's own array, not a copy: a different array starts the list again.
   */
  firstPage?: FirstPage<Item>;
  /** Called when a page has loaded, for what its reply contains besides the items. */
  onLoaded?: (reply: Reply, page: number) => void;
  /** Called when a page has failed to load. After a failed pull, the learner also sees an error toast. */
  onFail?: (failure: Failure, page: number) => void;
}

export interface Pages<Item> extends PagingStatus {
  items: readonly Item[];
  /** Loads the list again from the first page. The old rows stay until that page has arrived. */
  reload: () => void;
  pull: () => void;
  loadNext: () => void;
  /** Requests the failed page again. */
  retry: () => void;
  /** Changes or removes items without asking the server. */
  edit(edit: (items: readonly Item[]) => readonly Item[]): void;
}

/**
 * Loads the pages of a list: the first one at once, the others as the learner scrolls. `PagedList`,
 * `PagedScroll` and `PagedRow` show them.
 */
export function usePages<Data, Reply, Item>(
  request: (payload: RequestPayload<Data, Reply>) => UnknownAction,
  { dataOf, read, idOf, firstPage, onLoaded, onFail }: Options<Data, Reply, Item>,
): Pages<Item> {
  const [sendRequest] = useRequest(request);
  const query = JSON.stringify(dataOf(1));
  const [state, send] = useReducer(paging<Item>, query, () => startPaging(query, firstPage));
  if (query !== state.query || firstPage?.items !== state.given) {
    send({ type: 'query', query, firstPage });
  }

  const load = useEffectEvent((ask: Ask) => {
    let isWanted = true;
    function fail(failure: Failure) {
      send({ type: 'failure', ask });
      if (ask.isPulled) showFailure(failure);
      onFail?.(failure, ask.page);
    }
    sendRequest({
      data: dataOf(ask.page),
      onSuccess(reply) {
        if (!isWanted) return;
        const page = read(reply, ask.page);
        if (!page) return fail(reply as Failure);
        send({ type: 'answer', ask, page, idOf });
        onLoaded?.(reply, ask.page);
      },
      onFail(failure) {
        if (isWanted) fail(failure);
      },
      // Another screen's request has replaced this one, so no reply is coming. The learner can retry.
      onReplaced: () => send({ type: 'failure', ask }),
    });
    return () => {
      isWanted = false;
    };
  });
  useEffect(() => state.asked && load(state.asked), [state.asked]);

  return {
    ...statusOf(state),
    items: state.items,
    reload: () => send({ type: 'reload' }),
    pull: () => send({ type: 'reload', isPulled: true }),
    loadNext: () => send({ type: 'nearEnd' }),
    retry: () => send({ type: 'retry' }),
    edit: (edit) => send({ type: 'edit', edit }),
  };
}
