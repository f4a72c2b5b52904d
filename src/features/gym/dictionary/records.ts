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

export type FoundPage = DictionarySearchResult & DictionaryPage;

export interface DictionaryHistory {
  history_words?: DictionaryEntry[];
  popular_words?: (DictionaryEntry & { index?: number })[];
}
