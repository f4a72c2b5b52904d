import { createReducer } from '@reduxjs/toolkit';

import { HOME_ENTRY_TYPE } from '#/constants/server-codes';
import { takeFields } from '#/store/fields';

import * as actions from './actions';

/** The summaries of the return flow, as the server composed them. */
interface RetentionSummary {
  speakSummary: unknown;
  dailyRetentionSummary: unknown;
  weeklySummaryBottle: unknown;
  retentionSummaryBottle: unknown;
  returnGoal: unknown;
  retentionEmotion: unknown;
  notificationEnable: unknown;
}

interface ReminderState {
  /** A friend's nudge waits. */
  isShowIconNoti: boolean;
  /** The lesson under way was opened from a friend's nudge. */
  isLearnWithModal: boolean;
}

declare module '#/store/state' {
  interface RootState {
    retention: RetentionSummary;
    reminder: ReminderState;
  }
}

const noSummary: RetentionSummary = {
  speakSummary: null,
  dailyRetentionSummary: null,
  weeklySummaryBottle: null,
  retentionSummaryBottle: null,
  returnGoal: null,
  retentionEmotion: null,
  notificationEnable: null,
};

export const retentionReducer = createReducer(noSummary, (builder) => {
  builder.addCase(actions.saveRetentionSummary, (_, { payload: { data } }) => ({
    ...noSummary,
    retentionSummaryBottle:
      data?.screen_type === HOME_ENTRY_TYPE.RETENTION_SUMMARY_BOTTLE ? (data.data ?? null) : null,
  }));
});

const noReminder: ReminderState = { isShowIconNoti: false, isLearnWithModal: false };

export const reminderReducer = createReducer(noReminder, (builder) => {
  const take = takeFields(noReminder);
  builder
    .addCase(actions.updateShowIconNoti, take('isShowIconNoti'))
    .addCase(actions.updateLearnWithModal, take('isLearnWithModal'));
});
