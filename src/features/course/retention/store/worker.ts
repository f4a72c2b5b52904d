/*
 * Connects the summary actions to the server and the slice. Ending the flow leads on to loading
 * the summary, whose entries become one record that is stored first and then handed to the caller.
 * A daily report that is already at hand takes a shorter way into the same slice, without a
 * request.
 */
import { call, put } from 'redux-saga/effects';

import { HOME_ENTRY_TYPE } from '#/constants/server-codes';
import { isSignedOut } from '#/services/http/session';
import {
  answer,
  isSuccess,
  latest,
  toFailure,
  worker,
  type RequestPayload,
} from '#/store/requests';

import * as actions from './actions';
import { deviceFlagsSaga } from './device-flags';
import { retentionEndPoints } from './endpoints';
import { summaryOf, type RetentionSummary } from './summary';

type SummaryRequest = RequestPayload<void, RetentionSummary>;
type SummaryReply = Awaited<ReturnType<typeof retentionEndPoints.getRetentionSummary>>;

/** The caller hears of no success here: its callbacks go on to the summary. */
const endFlow = (request: SummaryRequest) =>
  answer(retentionEndPoints.requestEndFlow, {
    // Passes on the whole request, so loadSummary reports to the same callbacks. onFail therefore
    // serves both steps.
    *keep() {
      yield put(actions.getRetentionSummary(request));
    },
  })({ onFail: request.onFail });

function* loadSummary({ onSuccess, onFail }: SummaryRequest) {
  let summary: RetentionSummary;
  try {
    const reply: SummaryReply = yield call(retentionEndPoints.getRetentionSummary) as never;
    // A refusal goes to the caller alone and leaves the slice as it was, including an earlier
    // error.
    if (!isSuccess(reply)) {
      onFail?.(reply);
      return;
    }
    const screens = reply.data?.screens;
    // The catch below takes this up like a failed request. An empty list passes and gives a
    // summary whose fields are all null.
    if (!Array.isArray(screens)) throw { url: reply.url, cause: 'The summary lists no screens.' };
    summary = summaryOf(screens);
  } catch (error) {
    const failure = toFailure(error);
    // After a sign-out the slice is somebody else's.
    if (!isSignedOut(failure)) yield put(actions.fetchSummaryFailure(failure));
    onFail?.(failure);
    return;
  }
  // Stands outside the try, so an exception thrown by onSuccess isn't reported as a failed load.
  yield put(actions.fetchSummarySuccess(summary));
  onSuccess?.(summary);
}

export const retentionSaga = worker(
  latest(actions.requestEndFlow, endFlow),
  latest(actions.getRetentionSummary, loadSummary),
  latest(actions.saveRetentionSummary, function* ({ data, onSuccess }) {
    const isBottle = data?.screen_type === HOME_ENTRY_TYPE.RETENTION_SUMMARY_BOTTLE;
    // With an empty list the field becomes null, and storing it still clears the rest of the
    // summary.
    const { retentionSummaryBottle } = summaryOf(
      isBottle ? [{ type: data.screen_type, data: data.data }] : [],
    );
    yield put(actions.fetchSummarySuccess({ retentionSummaryBottle }));
    onSuccess?.({ retentionSummaryBottle });
  }),
  latest(
    actions.postRetentionScreenInteraction,
    ({ screen_type, goal, is_enable_noti, ...callbacks }) =>
      answer(retentionEndPoints.postScreenInteraction)({
        ...callbacks,
        data: { screen_type, goal, is_enable_noti },
      }),
  ),
  latest(actions.saveRetentionTracking, (data) =>
    answer(retentionEndPoints.saveRetentionTracking)({ data }),
  ),
  deviceFlagsSaga,
);
