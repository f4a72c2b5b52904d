import NetInfo from '@react-native-community/netinfo';
import { call, delay, put } from 'redux-saga/effects';

import { showError } from '#/components/toasts/toast-facade';
import { GlobalVariable } from '#/services/global-variable';
import { currentSession, isSessionOver, isSignedOut } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import { isSuccess, toFailure, type RequestPayload } from '#/store/answer';
import { reloadRoad } from '#/store/flags';
import { modalSagaRecall } from '#/store/recall';
import { request } from '#/store/request';

const NOT_SAVED = 'Chưa lưu được tiến trình học của bạn';

const SOMEBODY_ELSE: Failure = { problem: 'SESSION_ENDED' };

export interface SavePayload<Data> extends RequestPayload<Data> {
  /** After `onFail`: the line has come back, and the server has accepted the save. */
  onSentLate?: () => void;
  /** False once a newer save stands in its place: it would undo that one. */
  isLatest?: () => boolean;
  /** The learner has nothing to lose yet, and is not told of a failure. */
  isQuiet?: boolean;
}

/** Milliseconds after which a save that the line has lost is sent once more. Each time it's twice as long. */
const LATE = 5000;

const isLineLost = ({ problem }: Failure) =>
  problem === 'NETWORK_ERROR' || problem === 'TIMEOUT_ERROR';

/** Completes once there is a line, or at once. */
export async function untilConnected() {
  let forget = () => {};
  await new Promise<void>((resolve) => {
    forget = NetInfo.addEventListener(({ isConnected }) => isConnected && resolve());
  });
  forget();
}

/** Sent once more when it fails. When that fails too the learner is told, on whatever screen. */
const sendTwice = <Data>(send: (data: Data) => Promise<ApiResponse>) =>
  function* save({
    data,
    onSuccess,
    onFail,
    isQuiet,
  }: SavePayload<Data>): Generator<unknown, void, never> {
    // A guest who signs in ends no session, yet the account may be another learner's.
    const learner = GlobalVariable.accessToken;
    const isSameLearner = () => GlobalVariable.accessToken === learner;

    yield* modalSagaRecall({
      apiCall: (sent: Data) => (isSameLearner() ? send(sent) : Promise.reject(SOMEBODY_ELSE)),
      dataPassingApi: data,
      isAutoReport: false,
      onSuccess: (reply) => onSuccess?.(reply.data),
      onFail(failure) {
        if (!isQuiet && isSameLearner() && !isSignedOut(failure)) showError({ title: NOT_SAVED });
        onFail?.(failure);
      },
    });
  };

/** Where the line was down, it goes out when that is back, wherever the learner is by then. */
function saveForGood<Data>(send: (data: Data) => Promise<ApiResponse>) {
  /** Who sent a save last, by its content: whoever sends it anew takes it over. */
  const senders = new Map<string, object>();

  return function* save(payload: SavePayload<Data>): Generator<unknown, void, never> {
    const learner = GlobalVariable.accessToken;
    const session = currentSession();
    const content = JSON.stringify(payload.data);
    const self = {};
    senders.set(content, self);
    const isWanted = () =>
      senders.get(content) === self &&
      payload.isLatest?.() !== false &&
      GlobalVariable.accessToken === learner &&
      !isSessionOver(session);

    let failure: Failure | undefined;
    yield* sendTwice(send)({
      ...payload,
      onFail(reason) {
        failure = reason;
        payload.onFail?.(reason);
      },
    });
    for (let wait = LATE; failure && isLineLost(failure) && isWanted(); wait *= 2) {
      yield delay(wait);
      yield call(untilConnected);
      if (!isWanted()) break;
      try {
        const reply: ApiResponse = yield call(send, payload.data as Data) as never;
        failure = isSuccess(reply) ? undefined : reply;
      } catch (error) {
        failure = toFailure(error);
      }
      if (failure) continue;
      // It was drawn without this.
      yield put(reloadRoad());
      if (isWanted()) payload.onSentLate?.();
    }
    if (senders.get(content) === self) senders.delete(content);
  };
}

/** Declares how something is saved that a learner has earned in a step that is soon gone. None cuts off another. */
export const progressRequest = <Data>(type: string, send: (data: Data) => Promise<ApiResponse>) =>
  request<SavePayload<Data>>(type, { run: saveForGood(send), replaces: 'none' });
