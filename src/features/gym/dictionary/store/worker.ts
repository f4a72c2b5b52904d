import { call, put } from 'redux-saga/effects';

import type { WordRecord } from '#/features/gym/word-card/records';
import type { ApiResponse, Failure } from '#/services/http/types';
import { appEndPoints } from '#/store/app-requests/endpoints';
import { answer, latest, toFailure, worker, type RequestPayload } from '#/store/requests';
import { checkErrorCode, type JudgedReply } from '#/utils/reply';

import * as actions from './actions';
import { dictionaryEndPoints } from './endpoints';

/** The learner has looked up as many words as this account may in a day. */
export const SEARCH_REFUSED = 4299;

type Result = actions.DictionarySearchResult;
type Page = actions.DictionaryPage;

/** The record of a scrambled reply, or the reply's failure thrown. */
async function unscrambled<Data, Content extends object>(
  send: (data: Data) => Promise<ApiResponse>,
  data: Data,
) {
  const reply = await send(data);
  if (Number(reply.status) === SEARCH_REFUSED) return { refusal: reply as Failure };
  const { response, message } = checkErrorCode<Content & JudgedReply>(reply, true);
  if (!response) return { refusal: { message: message && String(message) } as Failure };
  return { record: response as Content };
}

/** What the second service makes of the word, as an entry that has no detail. */
async function translated(word: string): Promise<actions.DictionaryEntry | undefined> {
  const word_vi = await appEndPoints.translatePhraseDictionary({ language: 'vi', text: word });
  return word_vi ? { id: -1, word, word_vi } : undefined;
}

async function find(page: Page): Promise<{ result?: Result; isHeld?: boolean; refusal?: Failure }> {
  const { word } = page;
  let failure: Failure;
  try {
    const { record, refusal } = await unscrambled<Page, Result>(
      dictionaryEndPoints.searchText,
      page,
    );
    if (!record) return { refusal };
    const entries = record.list_vocabulary ?? [];
    if (entries.some((entry) => entry.word?.includes(word))) {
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

type Steps = Generator<unknown, void, never>;

function* search({ data, onSuccess, onFail }: RequestPayload<Page, Result>): Steps {
  const asked = data as Page;
  const { result, isHeld, refusal }: Awaited<ReturnType<typeof find>> = yield call(find, asked);
  if (!result) {
    onFail?.(refusal ?? {});
    return;
  }
  if (isHeld) yield put(actions.updateTextSearch({ ...result, ...asked }));
  onSuccess?.(result);
}

/** For `answer`, which takes what is thrown to `onFail`. */
const readScrambled =
  <Data, Content extends object>(send: (data: Data) => Promise<ApiResponse>) =>
  async (data: Data) => {
    const { record, refusal } = await unscrambled<Data, Content>(send, data);
    if (!record) throw refusal;
    return { status: 200, data: record } as ApiResponse<Content>;
  };

/** The page joins what is held for its word, and is counted when it has come. */
const nextPage = (payload: RequestPayload<Page, Result>) =>
  answer(readScrambled<Page, Result>(dictionaryEndPoints.searchText), {
    *keep(record) {
      yield put(actions.loadMoreUpdate({ ...record, ...(payload.data as Page) }));
    },
  })(payload);

export const dictionarySaga = worker(
  latest(actions.searchText, search),
  latest(actions.requestHistory, answer(dictionaryEndPoints.getHistorySearch)),
  latest(actions.loadMore, nextPage),
  latest(
    actions.translateText,
    answer(readScrambled<{ id: number }, WordRecord>(dictionaryEndPoints.translateText)),
  ),
);
