import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { loginRef } from '#/components/overlay-refs';
import type { ListedPages } from '#/components/paged-list/PagedList';
import { showFailure } from '#/components/toasts/show-failure';
import type { Failure } from '#/services/http/types';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import type { DictionaryPage, DictionarySearchResult, FoundPage } from '../records';
import { isRefused, loadMore, searchText } from '../requests';

/** Loads the further pages of the results, one at a time. */
function useNextPage(held: FoundPage | null) {
  const [send, isLoading] = useRequest(loadMore);
  const [failed, setFailed] = useState<DictionaryPage>();
  // Both dictionary screens can be open, with the same list. Only the upper one loads more.
  const isInFront = useIsFocused();

  const { word = '', page: last = 0, total_page = 1 } = held ?? {};
  const data = { word, page: last + 1 };
  const isDue = isInFront && !!held && last < total_page;
  const hasFailed = failed?.word === word && failed.page === data.page;
  const next = !isDue ? 'none' : isLoading ? 'waiting' : hasFailed ? 'failed' : 'due';

  const load = () => send({ data, onFail: () => setFailed(data) });
  return { next, load } as const;
}

/** Shows a refused search as a popup that offers to sign up. Other failures go to `onFail`. */
export const unlessRefused = (onFail?: (failure: Failure) => void) => (failure: Failure) => {
  if (isRefused(failure)) loginRef.current?.onShow(failure.message ?? '');
  else onFail?.(failure);
};

/** The search of both dictionary screens. The store holds only the results of the newest search. */
export function useDictionarySearch() {
  const newest = useSelector(({ dic }) => dic.searchText);
  const [text, setText] = useState('');
  // The newest search may have been for an earlier text, or for the text of the other screen.
  const held = newest?.word === text ? newest : null;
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
    /** Searches in the background. Failures are silent, except for a refusal. */
    search: (word: string) => searchAlong({ data: { word, page: 1 }, onFail: unlessRefused() }),
    /**
     * Repeats the search for the text. Stays silent even about a refusal, because the learner hasn't asked
     * for this search.
     */
    searchAgain: () => searchAlong({ data: { word: text, page: 1 } }),
    /** Searches when the learner submits the text. Failures are shown. */
    submit: (onSuccess?: (result: DictionarySearchResult) => void) =>
      searchAsked({
        data: { word: text, page: 1 },
        onSuccess,
        onFail: unlessRefused(showFailure),
      }),
    /** Whether the submitted text is being searched for. Picking a word empties the text. */
    isSubmitting: isSubmitting && !!text,
    words: held?.list_vocabulary ?? [],
    pages,
  };
}

export type DictionarySearch = ReturnType<typeof useDictionarySearch>;
