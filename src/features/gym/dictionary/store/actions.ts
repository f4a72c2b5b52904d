import { createAction } from '@reduxjs/toolkit';

import type { WordRecord } from '#/features/gym/word-card/records';
import { requestAction } from '#/store/requests';

/** `id` -1 marks a translation from outside, which has no detail to fetch. */
export interface DictionaryEntry {
  id: number;
  word?: string;
  word_vi?: string;
}

export interface DictionarySearchResult {
  success?: boolean;
  status?: number;
  message?: string;
  total_page?: number;
  list_vocabulary?: DictionaryEntry[];
}

/** What was asked for. */
export interface DictionaryPage {
  word: string;
  /** From 1. */
  page: number;
}

export interface DictionaryHistory {
  history_words?: DictionaryEntry[];
  popular_words?: (DictionaryEntry & { index?: number })[];
}

export const requestHistory = requestAction<object | void, DictionaryHistory>(
  'REQUEST_HISTORY_SEARCH',
);
/** A refusal has the status 4299 and a message for the learner. */
export const searchText = requestAction<DictionaryPage, DictionarySearchResult>('SEARCH_TEXT');
export const loadMore = requestAction<DictionaryPage, DictionarySearchResult>('LOAD_MORE');
/** One entry in full. */
export const translateText = requestAction<{ id: number }, WordRecord>('TRANSLATE_TEXT');

export const updateTextSearch = createAction<DictionarySearchResult & DictionaryPage>(
  'UPDATE_TEXT_SEARCH',
);
export const loadMoreUpdate = createAction<DictionarySearchResult & DictionaryPage>(
  'LOAD_MORE_UPDATE',
);
/** Another word is being typed. */
export const searchTextInit = createAction('SEARCH_INIT');
