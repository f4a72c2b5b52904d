import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { loginRef } from '#/components/overlay-refs';
import type { ListedPages } from '#/components/paged-list/PagedList';
import { showFailure } from '#/components/toasts/show-failure';
import type { Failure } from '#/services/http/types';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import type { DictionaryPage, DictionarySearchResult, FoundPage } from '../records';
import { loadMore, SEARCH_REFUSED, searchText } from '../requests';
import { searchTextInit } from '../slice';

/** The pages after the first, one at a time. */
function useNextPage(held: FoundPage | null) {
  const [send, isLoading] = useRequest(loadMore);
  const [failed, setFailed] = useState<DictionaryPage>();
  // Two dictionary screens may lie on each other, with the same list.
  const isInFront = useIsFocused();

  const { word = '', page: last = 0, total_page = 1 } = held ?? {};
  const data = { word, page: last + 1 };
  const isDue = isInFront && !!held && last < total_page;
  const hasFailed = failed?.word === word && failed.page === data.page;
  const next = !isDue ? 'none' : isLoading ? 'waiting' : hasFailed ? 'failed' : 'due';

  const load = () => send({ data, onFail: () => setFailed(data) });
  return { next, load } as const;
}

/** A refusal brings its own popup, which leads to an account. */
const unlessRefused = (onFail?: (failure: Failure) => void) => (failure: Failure) => {
  if (Number(failure.status) !== SEARCH_REFUSED) onFail?.(failure);
  else loginRef.current?.onShow(failure.message ?? '');
};

/** What both dictionary screens search by. What is found lies in the store, for both of them. */
export function useDictionarySearch() {
  const dispatch = useDispatch();
  const held = useSelector(({ dic }) => dic.searchText);
  const [text, setText] = useState('');
  const [searchAlong, isSearching] = useRequest(searchText);
  const [searchAsked, isSubmitting] = useRequest(searchText);
  const { next, load } = useNextPage(held);

  const pages: ListedPages = {
    isLoading: !held && (isSearching || isSubmitting),
    isFailed: false,
    isPulled: false,
    next,
    loadNext: load,
    retry: load,
  };

  return {
    text,
    setText,
    /** The learner types: what was found for the text before goes at once. */
    typeText(typed: string) {
      setText(typed);
      dispatch(searchTextInit());
    },
    /** In the background: a failure stays silent. */
    search: (word: string) => searchAlong({ data: { word, page: 1 }, onFail: unlessRefused() }),
    /** The learner has pressed for it. */
    submit: (onSuccess?: (result: DictionarySearchResult) => void) =>
      searchAsked({
        data: { word: text, page: 1 },
        onSuccess,
        onFail: unlessRefused(showFailure),
      }),
    isSubmitting,
    words: held?.list_vocabulary ?? [],
    pages,
  };
}

export type DictionarySearch = ReturnType<typeof useDictionarySearch>;
