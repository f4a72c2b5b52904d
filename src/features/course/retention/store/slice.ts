import { createReducer, isAnyOf } from '@reduxjs/toolkit';

import { updateShowIconNoti } from '#/features/account/accounts/store/actions';
import type { Failure } from '#/services/http/types';
import { takeFields } from '#/store/fields';

import type { RetentionSummary } from '../records';
import * as actions from './actions';
import { summaryOf } from './summary';

interface RetentionState extends RetentionSummary {
  /** Why the last summary couldn't be loaded. Not set if the server refused the request. */
  error: Failure | null;
  /** The flags on the device, as they were last written or read. */
  screenMOExited: string | null;
  firstTimeDailySummary: string | null;
  setGoalDate: string | null;
}

interface ReminderState {
  /** A friend has nudged the learner, who hasn't opened the Learn tab since. */
  isShowIconNoti: boolean;
  /** The current lesson was opened from a friend's nudge. */
  isLearnWithModal: boolean;
}

declare module '#/store/state' {
  interface RootState {
    retention: RetentionState;
    reminder: ReminderState;
  }
}

const noSummary = { ...summaryOf([]), error: null };

const isFlagKnown = isAnyOf(
  actions.setScreenMOExitSuccess,
  actions.setScreenStudyCounterFirstTimeSuccess,
  actions.setScreenSetGoalFirstTimeSuccess,
);

export const summaryReducer = createReducer<RetentionState>(
  { ...noSummary, screenMOExited: null, firstTimeDailySummary: null, setGoalDate: null },
  (builder) => {
    builder
      .addCase(actions.fetchSummarySuccess, (state, { payload }) => {
        Object.assign(state, noSummary, payload);
      })
      .addCase(actions.fetchSummaryFailure, (state, { payload }) => {
        state.error = payload;
      })
      .addMatcher(isFlagKnown, (state, { payload }) => {
        Object.assign(state, payload);
      });
  },
);

const noReminder: ReminderState = { isShowIconNoti: false, isLearnWithModal: false };

export const reminderReducer = createReducer(noReminder, (builder) => {
  const take = takeFields(noReminder);
  builder
    .addCase(updateShowIconNoti, take('isShowIconNoti'))
    .addCase(actions.updateLearnWithModal, take('isLearnWithModal'));
});
