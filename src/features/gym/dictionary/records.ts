/** A word in a list. `id` is -1 for a word from the translation service, which has no details to fetch. */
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

/** Identifies one page of the results for a word. */
export interface DictionaryPage {
  word: string;
  /** Counted from 1. */
  page: number;
}

export type FoundPage = DictionarySearchResult & DictionaryPage;

export interface DictionaryHistory {
  history_words?: DictionaryEntry[];
  popular_words?: (DictionaryEntry & { index?: number })[];
}
