import { createReducer } from '@reduxjs/toolkit';

import * as actions from './actions';

interface DictionaryState {
  /** What the search lists, with the word and the last page that it is for. */
  searchText: (actions.DictionarySearchResult & actions.DictionaryPage) | null;
}

declare module '#/store/state' {
  interface RootState {
    dic: DictionaryState;
  }
}

const nothingFound: DictionaryState = { searchText: null };

export const dictionaryReducer = createReducer(nothingFound, (builder) => {
  builder
    .addCase(actions.updateTextSearch, (state, { payload }) => {
      state.searchText = payload;
    })
    .addCase(actions.loadMoreUpdate, ({ searchText: held }, { payload }) => {
      // The learner may have gone on to another word meanwhile.
      if (held?.word !== payload.word || payload.page !== held.page + 1) return;
      const known = new Set(held.list_vocabulary?.map(({ id }) => id));
      const more = payload.list_vocabulary?.filter(({ id }) => !known.has(id)) ?? [];
      held.list_vocabulary = [...(held.list_vocabulary ?? []), ...more];
      held.page = payload.page;
      // A guest's further pages repeat the first one: there is nothing more to ask for.
      if (!more.length) held.total_page = payload.page;
    })
    .addCase(actions.searchTextInit, () => nothingFound);
});
