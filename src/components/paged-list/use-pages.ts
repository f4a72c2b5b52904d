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
  /** The request's data for a page, from 1. When that of page 1 changes, the list begins anew. */
  dataOf: (page: number) => NoInfer<Data>;
  /** Nothing, where the reply is a refusal. */
  read: (reply: Reply, page: number) => Page<Item> | undefined;
  idOf: (item: Item) => string | number;
  /**
   * Where another reply brings the first page, hand its list over as it is: only the others are asked
   * for then, and another list begins anew.
   */
  firstPage?: FirstPage<Item>;
  /** For what a reply holds besides the items. */
  onLoaded?: (reply: Reply, page: number) => void;
  /** A page has failed. Of a pull that fails the learner is told anyway. */
  onFail?: (failure: Failure, page: number) => void;
}

export interface Pages<Item> extends PagingStatus {
  items: readonly Item[];
  /** From the first page again, unnoticed: the rows stay until it is there. */
  reload: () => void;
  pull: () => void;
  loadNext: () => void;
  /** The page that has failed, once more. */
  retry: () => void;
  /** Changes or removes items without asking the server. */
  edit(edit: (items: readonly Item[]) => readonly Item[]): void;
}

/** Loads what a `PagedList` shows: the first page at once, the others one at a time. */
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
      // Where another screen's request has taken over, the list would wait for ever.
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
