import { createAction } from '@reduxjs/toolkit';

import type { Failure } from '#/services/http/types';
import { requestAction, type RequestPayload } from '#/store/requests';

import type { RetentionSummary } from './summary';

type Callbacks<Result> = Omit<RequestPayload<never, Result>, 'data'>;

/** One entry of the start-up reply that leads a learner back after a pause. */
export interface HomeEntry {
  screen_type?: string;
  data?: unknown;
}

/** What the learner has seen or chosen on a screen of the return flow. */
export interface ScreenInteraction {
  screen_type: string;
  goal?: string;
  is_enable_noti?: boolean;
}

/** Tells the server that a lesson is over, and answers with the summary that it then composes. */
export const requestEndFlow = requestAction<void, RetentionSummary>('REQUEST_END_FLOW');
export const getRetentionSummary = requestAction<void, RetentionSummary>('GET_RETENTION_SUMMARY');
/** Keeps the summary in a bottle that the start-up has brought; null clears every summary. */
export const saveRetentionSummary = requestAction<
  HomeEntry | null,
  Pick<RetentionSummary, 'retentionSummaryBottle'>
>('SAVE_RETENTION_SUMMARY');
export const fetchSummarySuccess = createAction<Partial<RetentionSummary>>('FETCH_SUMMARY_SUCCESS');
export const fetchSummaryFailure = createAction<Failure>('FETCH_SUMMARY_FAILURE');

export const postRetentionScreenInteraction = createAction<ScreenInteraction & Callbacks<unknown>>(
  'POST_RETENTION_SCREEN_INTERACTION',
);
/** Takes a summary record's `tracking_data`. */
export const saveRetentionTracking = createAction<object>('SAVE_RETENTION_TRACKING');

/** The device's store keeps texts only. */
type FlagText = 'true' | 'false';

/** The learner has left the mouth-opening counter without going on from it. */
export const setScreenMOExit = createAction<{ exited: FlagText } & Callbacks<string>>(
  'SET_SCREEN_MO_EXIT',
);
export const setScreenMOExitSuccess = createAction(
  'SET_SCREEN_MO_EXIT_SUCCESS',
  (screenMOExited: string | null) => ({ payload: { screenMOExited } }),
);
export const checkScreenMOExit = requestAction<void, boolean>('CHECK_SCREEN_MO_EXIT');

export const setScreenStudyCounterFirstTime = createAction<
  { firstTime: FlagText } & Callbacks<string>
>('SET_SCREEN_STUDY_COUNTER_FIRST_TIME');
export const setScreenStudyCounterFirstTimeSuccess = createAction(
  'SET_SCREEN_STUDY_COUNTER_FIRST_TIME_SUCCESS',
  (firstTimeDailySummary: string | null) => ({ payload: { firstTimeDailySummary } }),
);
/** Answers true once after the flag has been set. */
export const checkScreenStudyCounterFirstTime = requestAction<void, boolean>(
  'CHECK_SCREEN_STUDY_COUNTER_FIRST_TIME',
);

/** Takes a day, written "YYYY-MM-DD". */
export const setScreenSetGoalFirstTime = createAction(
  'SET_SCREEN_SET_GOAL_FIRST_TIME_OF_DAY',
  (setGoalDate: string, callbacks?: Callbacks<string>) => ({
    payload: { setGoalDate, ...callbacks },
  }),
);
export const setScreenSetGoalFirstTimeSuccess = createAction(
  'SET_SCREEN_SET_GOAL_FIRST_TIME_OF_DAY_SUCCESS',
  (setGoalDate: string | null) => ({ payload: { setGoalDate } }),
);
/** Answers true once a day. */
export const checkScreenSetGoalFirstTime = requestAction<void, boolean>(
  'CHECK_SCREEN_SET_GOAL_FIRST_TIME_OF_DAY',
);

export const updateLearnWithModal = createAction<{ data: { isLearnWithModal: boolean } }>(
  'UPDATE_LEARN_WITH_MODAL',
);
