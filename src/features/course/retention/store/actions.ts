/*
 * Defines the actions that bring results into the store: a loaded or failed summary, the texts of
 * three device flags, and the reminder's lesson flag. A summary payload may be partial, and the
 * reducer resets the fields it leaves out to null.
 */
import { createAction } from '@reduxjs/toolkit';

import type { Failure } from '#/services/http/types';

import type { RetentionSummary } from '../records';

export const fetchSummarySuccess = createAction<Partial<RetentionSummary>>('FETCH_SUMMARY_SUCCESS');
export const fetchSummaryFailure = createAction<Failure>('FETCH_SUMMARY_FAILURE');

/**
 * The text is wrapped under the name of its state field because the reducer merges the payload as
 * it is: 'true' arrives as { screenMOExited: 'true' }.
 */
export const setScreenMOExitSuccess = createAction(
  'SET_SCREEN_MO_EXIT_SUCCESS',
  (screenMOExited: string | null) => ({ payload: { screenMOExited } }),
);
export const setScreenStudyCounterFirstTimeSuccess = createAction(
  'SET_SCREEN_STUDY_COUNTER_FIRST_TIME_SUCCESS',
  (firstTimeDailySummary: string | null) => ({ payload: { firstTimeDailySummary } }),
);
export const setScreenSetGoalFirstTimeSuccess = createAction(
  'SET_SCREEN_SET_GOAL_FIRST_TIME_OF_DAY_SUCCESS',
  (setGoalDate: string | null) => ({ payload: { setGoalDate } }),
);

export const updateLearnWithModal = createAction<{ data: { isLearnWithModal: boolean } }>(
  'UPDATE_LEARN_WITH_MODAL',
);
