import { call, put } from 'redux-saga/effects';

import { translatePhrase } from '#/components/markup/requests';
import type { DictionaryWord } from '#/features/gym/word-card/records';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { learnPath } from '#/services/http/paths';
import type { ApiResponse, Failure } from '#/services/http/types';
import { toFailure, type RequestPayload } from '#/store/answer';
import { request } from '#/store/request';
import { checkErrorCode, type JudgedReply } from '#/utils/reply';
import { plainText } from '#/utils/texts';

import type {
  DictionaryEntry,
  DictionaryHistory,
  DictionaryPage,
  DictionarySearchResult,
} from './records';
import { loadMoreUpdate, updateTextSearch } from './slice';

/** The status of a search that is refused because the daily limit has been reached. */
export const SEARCH_REFUSED = 4299;

/** Fetches one page of results. Guests' searches have no pages. */
function fetchPage({ word: typed, page }: DictionaryPage) {
  const word = plainText(typed);
  return api.authGetLearn(
    learnPath('dictionary/search'),
    GlobalVariable.accessToken ? { word, page, encrypt: 'true' } : { word },
  );
}

/** Decodes a scrambled reply. Returns its record, or the reason why there is none. */
function unscrambled<Content extends object>(reply: ApiResponse) {
  if (Number(reply.status) === SEARCH_REFUSED) return { refusal: reply as Failure };
  const { response, message } = checkErrorCode<Content & JudgedReply>(reply, true);
  if (!response) return { refusal: { message: message && String(message) } as Failure };
  return { record: response as Content };
}

/**
 * Returns a scrambled reply with its decoded record as `data`. If there is none, it throws the reason, which
 * goes to `onFail`.
 */
function readable<Content extends object>(reply: ApiResponse): ApiResponse<Content> {
  const { record, refusal } = unscrambled<Content>(reply);
  if (!record) throw refusal;
  return { ...reply, status: 200, data: record };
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
  refusal?: Failure;
}

async function find(page: DictionaryPage): Promise<Finding> {
  const { word } = page;
  let failure: Failure;
  try {
    const { record, refusal } = unscrambled<DictionarySearchResult>(await fetchPage(page));
    if (!record) return { refusal };
    const entries = record.list_vocabulary ?? [];
    if (entries.some((entry) => hasWord(entry, word))) {
      return { result: record, isHeld: true };
    }
    const outside = await translated(word);
    if (!outside) return { result: record };
    return { result: { total_page: 1, list_vocabulary: [...entries, outside] }, isHeld: true };
  } catch (error) {
    failure = toFailure(error);
  }
  const outside = await translated(word).catch(() => undefined);
  if (!outside) return { refusal: failure };
  return { result: { total_page: 1, list_vocabulary: [outside] }, isHeld: true };
}

/** Searches for a word. A refused search fails with the status 4299 and a message for the learner. */
export const searchText = request('SEARCH_TEXT', {
  *run({
    data,
    onSuccess,
    onFail,
  }: RequestPayload<DictionaryPage, DictionarySearchResult>): Generator<unknown, void, never> {
    const asked = data as DictionaryPage;
    const { result, isHeld, refusal }: Finding = yield call(find, asked);
    if (!result) {
      onFail?.(refusal ?? {});
      return;
    }
    if (isHeld) yield put(updateTextSearch({ ...result, ...asked }));
    onSuccess?.(result);
  },
  // Both dictionary screens show the same list from the store, so the newest search replaces all others.
  replaces: 'all',
});

/** Loads a further page of results. It is only added if the list still shows results for the same word. */
export const loadMore = request('LOAD_MORE', {
  async send(asked: DictionaryPage) {
    const reply = readable<DictionarySearchResult>(await fetchPage(asked));
    return { ...reply, data: { ...reply.data, ...asked } };
  },
  *keep(found) {
    yield put(loadMoreUpdate(found));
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
