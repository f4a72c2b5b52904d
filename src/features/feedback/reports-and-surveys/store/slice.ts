import { createReducer } from '@reduxjs/toolkit';

import { fieldAction, takeFields } from '#/store/fields';

interface SettingState {
  /**
   * Whether a learner who stops a lesson of the first level is asked why. The app itself only ever sets this
   * to false, once they have answered. It can only be true if the device has stored it so.
   */
  isShowReportFirstLearn: boolean;
  /** Whether a learner who stops a free talk can be asked why. Set in the same way. */
  isShowReportFirstLearnSpeak: boolean;
}

declare module '#/store/state' {
  interface RootState {
    setting: SettingState;
  }
}

export const updateShowReportFirstLearn = fieldAction<SettingState, 'isShowReportFirstLearn'>(
  'UPDATE_SHOW_REPORT_FIRST_LEARN',
);
export const updateShowReportFirstLearnSpeak = fieldAction<
  SettingState,
  'isShowReportFirstLearnSpeak'
>('UPDATE_SHOW_REPORT_FIRST_LEARN_SPEAK');

const noQuestions: SettingState = {
  isShowReportFirstLearn: false,
  isShowReportFirstLearnSpeak: false,
};

export const settingReducer = createReducer(noQuestions, (builder) => {
  const take = takeFields(noQuestions);
  builder
    .addCase(updateShowReportFirstLearn, take('isShowReportFirstLearn'))
    .addCase(updateShowReportFirstLearnSpeak, take('isShowReportFirstLearnSpeak'));
});
