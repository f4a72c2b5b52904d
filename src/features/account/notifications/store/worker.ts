/*
 * Ties `requestStatusPost` to its endpoint and hands the reply to `keepStatus`, which puts it in
 * the store through `updateStatusPost`.
 */
import { put } from 'redux-saga/effects';

import { answer, latest, worker } from '#/store/requests';

import { requestStatusPost, updateStatusPost, type FeedStatusReply } from './actions';
import { notiEndPoints } from './endpoints';

function* keepStatus(dataStatus: FeedStatusReply) {
  yield put(updateStatusPost({ data: { dataStatus } }));
}

export const notiSaga = worker(
  latest(
    requestStatusPost,
    answer(notiEndPoints.requestUnreadPostStatus, { keepAfter: keepStatus }),
  ),
);
