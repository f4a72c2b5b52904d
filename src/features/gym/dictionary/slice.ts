import { createAction, createReducer } from '@reduxjs/toolkit';

import type { FoundPage } from './records';

export const updateTextSearch = createAction<FoundPage>('UPDATE_TEXT_SEARCH');
export const loadMoreUpdate = createAction<FoundPage>('LOAD_MORE_UPDATE');

interface DictionaryState {
  /**
   * The results of the newest search, with its word and the last page that has loaded. Null if there are none
   * yet.
   */
  searchText: FoundPage | null;
}

declare module '#/store/state' {
  interface RootState {
    dic: DictionaryState;
  }
}

const nothingFound: DictionaryState = { searchText: null };

export const dictionaryReducer = createReducer(nothingFound, (builder) => {
  builder
    .addCase(updateTextSearch, (state, { payload }) => {
      state.searchText = payload;
    })
    .addCase(loadMoreUpdate, ({ searchText: held }, { payload }) => {
      // The learner may have searched for another word meanwhile.
      if (held?.word !== payload.word || payload.page !== held.page + 1) return;
      const known = new Set(held.list_vocabulary?.map(({ id }) => id));
      const more = payload.list_vocabulary?.filter(({ id }) => !known.has(id)) ?? [];
      held.list_vocabulary = [...(held.list_vocabulary ?? []), ...more];
      held.page = payload.page;
      // A page without new words is the last one. For guests, all pages repeat the first.
      if (!more.length) held.total_page = payload.page;
    });
});
