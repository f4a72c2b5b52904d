import { HOME_ENTRY_TYPE } from '#/constants/server-codes';
import { appVersion } from '#/platform/device';
import { device } from '#/services/device-facts';
import { api, apiKeepingNulls } from '#/services/http/client';
import { isSignedOut } from '#/services/http/session';
import { answer, isSuccess, toFailure, type RequestPayload } from '#/store/answer';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { progressRequest } from '#/store/saves/save-progress';
import { store } from '#/store/store';

import type { RetentionSummary } from './records';
import { fetchSummaryFailure, fetchSummarySuccess } from './store/actions';
import { summaryOf, type SummaryEntry } from './store/summary';

const deviceAndApp = () => ({ ...device(), app_v: appVersion });

/** Fetches the summary. `tracking_data` keeps its nulls, because the screens send it back unchanged. */
const getSummary = afterSaves(() =>
  apiKeepingNulls('tracking_data.*').get<{ screens?: SummaryEntry[] } | undefined>(
    'retention/summary',
    deviceAndApp(),
  ),
);

type SummaryRequest = RequestPayload<void, RetentionSummary>;

async function loadSummary({ onSuccess, onFail }: SummaryRequest) {
  let summary: RetentionSummary;
  try {
    const reply = await getSummary();
    if (!isSuccess(reply)) return () => onFail?.(reply);
    const screens = reply.data?.screens;
    if (!Array.isArray(screens)) throw { url: reply.url, cause: 'The summary lists no screens.' };
    summary = summaryOf(screens);
  } catch (error) {
    const failure = toFailure(error);
    return () => {
      // After a sign-out, the slice may belong to another learner.
      if (!isSignedOut(failure)) store.dispatch(fetchSummaryFailure(failure));
      onFail?.(failure);
    };
  }
  return () => {
    store.dispatch(fetchSummarySuccess(summary));
    onSuccess?.(summary);
  };
}

/**
 * The next two requests replace each other, so that only the latest summary fills the store and opens a
 * screen.
 */
const latestSummary = { replaces: 'all', family: 'summary' } as const;

export const getRetentionSummary = request('GET_RETENTION_SUMMARY', {
  ...latestSummary,
  run: loadSummary,
});

const endFlow = answer(afterSaves(() => api.put('retention/end_flow', deviceAndApp())));

/** Tells the server that a lesson is over, then loads the summary that the server composes. */
export const requestEndFlow = request('REQUEST_END_FLOW', {
  ...latestSummary,
  run: (asked: SummaryRequest) =>
    endFlow({ ...asked, onSuccess: () => void store.dispatch(getRetentionSummary(asked)) }),
});

/** A screen that welcomes a learner back after a pause. The server lists these when the app starts. */
export interface HomeEntry {
  screen_type?: string;
  data?: unknown;
}

/** Replaces the whole summary with the daily report in `data`. Without one, the summary becomes empty. */
export const saveRetentionSummary = request('SAVE_RETENTION_SUMMARY', {
  run({
    data,
    onSuccess,
  }: RequestPayload<HomeEntry | null, Pick<RetentionSummary, 'retentionSummaryBottle'>>) {
    const isBottle = data?.screen_type === HOME_ENTRY_TYPE.RETENTION_SUMMARY_BOTTLE;
    const { retentionSummaryBottle } = summaryOf(
      isBottle ? [{ type: data.screen_type, data: data.data }] : [],
    );
    return () => {
      store.dispatch(fetchSummarySuccess({ retentionSummaryBottle }));
      onSuccess?.({ retentionSummaryBottle });
    };
  },
});

/** What the learner has seen or chosen on a screen of the return flow. */
interface ScreenInteraction {
  screen_type: string;
  goal?: string;
  is_enable_noti?: boolean;
}

const postInteraction = (data: ScreenInteraction) =>
  api.post('retention/screen_interaction', { ...data, ...deviceAndApp() });

export const postRetentionScreenInteraction = request('POST_RETENTION_SCREEN_INTERACTION', {
  send: postInteraction,
});

/** Saves the goal that the learner has chosen. */
export const saveGoal = progressRequest('SAVE_GOAL', postInteraction);

/** Sends back the `tracking_data` of a record that has been shown. */
export const saveRetentionTracking = request('SAVE_RETENTION_TRACKING', {
  send: (record: object) => api.post('retention/tracking_screen', { ...record, ...deviceAndApp() }),
});

/** Sends the mood that the learner has picked, and later also the reason for it. */
export const sendEmotion = request('SEND_EMOTION', {
  send: (data: { emotion_type?: string; reason?: string }) => api.post('/retention/emotion', data),
});
