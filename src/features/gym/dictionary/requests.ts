import { translatePhrase } from '#/components/markup/requests';
import type { DictionaryWord } from '#/features/gym/word-card/records';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { learnPath } from '#/services/http/paths';
import type { ApiResponse, Failure } from '#/services/http/types';
import { isSuccess, toFailure, type RequestPayload } from '#/store/answer';
import { request } from '#/store/request';
import { store } from '#/store/store';
import { hasLeft } from '#/store/use-request';
import { checkErrorCode, type JudgedReply } from '#/utils/reply';
import { plainText } from '#/utils/texts';

import type {
  DictionaryEntry,
  DictionaryHistory,
  DictionaryPage,
  DictionarySearchResult,
} from './records';
import { loadMoreUpdate, updateTextSearch } from './slice';

/** Whether a search was refused because the daily limit has been reached. */
export const isRefused = ({ status }: Failure) => Number(status) === 4299;

/** Returns a scrambled reply with its decoded record as `data`. */
const readable = <Content extends object>(reply: ApiResponse): ApiResponse<Content> => ({
  ...reply,
  status: 200,
  data: checkErrorCode<Content & JudgedReply>(reply, true).response,
});

/** Fetches one page of results. Guests' searches have no pages. */
async function fetchPage({ word: typed, page }: DictionaryPage) {
  const word = plainText(typed);
  const reply = await api.authGetLearn(
    learnPath('dictionary/search'),
    GlobalVariable.accessToken ? { word, page, encrypt: 'true' } : { word },
  );
  if (isRefused(reply)) throw reply;
  return readable<DictionarySearchResult>(reply);
}

/** Translates the word with the translation service. The result is an entry without details. */
async function translated(word: string): Promise<DictionaryEntry | undefined> {
  const word_vi = await translatePhrase({ language: 'vi', text: plainText(word) });
  return word_vi ? { id: -1, word, word_vi } : undefined;
}

/**
 * Whether an entry contains the word that the learner has searched for, in capitals or not. Accents count,
 * because "ban" and "bạn" are different words.
 */
const hasWord = (entry: DictionaryEntry, word: string) =>
  plainText(entry.word).toLowerCase().includes(plainText(word).toLowerCase());

interface Finding {
  result?: DictionarySearchResult;
  /** Whether the list shows the result. If not, only `onSuccess` receives it. */
  isHeld?: boolean;
  failure?: Failure;
}

async function find(page: DictionaryPage): Promise<Finding> {
  const { word } = page;
  let failure: Failure;
  try {
    const { data: record } = await fetchPage(page);
    const entries = record.list_vocabulary ?? [];
    if (entries.some((entry) => hasWord(entry, word))) {
      return { result: record, isHeld: true };
    }
    const outside = await translated(word);
    if (!outside) return { result: record };
    return { result: { total_page: 1, list_vocabulary: [...entries, outside] }, isHeld: true };
  } catch (error) {
    failure = toFailure(error);
    if (isRefused(failure)) return { failure };
  }
  const outside = await translated(word).catch(() => undefined);
  if (outside) return { result: { total_page: 1, list_vocabulary: [outside] }, isHeld: true };
  // A success without a record is how a server may say that it has found nothing.
  return isSuccess(failure) ? { result: {} } : { failure };
}

/** Searches for a word. A refused search fails with the status 4299 and a message for the learner. */
export const searchText = request('SEARCH_TEXT', {
  async run(asked: RequestPayload<DictionaryPage, DictionarySearchResult>) {
    const page = asked.data as DictionaryPage;
    const { result, isHeld, failure } = await find(page);
    return () => {
      if (!result) return asked.onFail?.(failure ?? {});
      if (isHeld && !hasLeft(asked)) store.dispatch(updateTextSearch({ ...result, ...page }));
      asked.onSuccess?.(result);
    };
  },
  // The store holds the results of one search, for both dictionary screens. So the newest search replaces all
  // others.
  replaces: 'all',
});

/**
 * Searches for a word that the learner has opened. Nobody sees the results, but the server counts the search:
 * it completes the mission of looking up a word.
 */
export const noteLookup = request('NOTE_LOOKUP', {
  send: (word: string) => fetchPage({ word, page: 1 }),
});

/** Loads a further page of results. It is only added if the list still shows results for the same word. */
export const loadMore = request('LOAD_MORE', {
  async send(asked: DictionaryPage) {
    const reply = await fetchPage(asked);
    return { ...reply, data: { ...reply.data, ...asked } };
  },
  keep(found) {
    store.dispatch(loadMoreUpdate(found));
  },
});

export const requestHistory = request('REQUEST_HISTORY_SEARCH', {
  send: () =>
    api.authGetLearn<DictionaryHistory | undefined>(learnPath('dictionary/history-search')),
});

/** Fetches the full entry of a word. */
export const translateText = request('TRANSLATE_TEXT', {
  send: async ({ id }: { id: number }) =>
    readable<DictionaryWord>(
      await api.authGetLearn(learnPath(`dictionary/detail/${encodeURIComponent(id)}`)),
    ),
});
