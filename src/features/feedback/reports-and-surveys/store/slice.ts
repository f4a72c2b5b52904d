import { createReducer } from '@reduxjs/toolkit';

import { fieldAction, takeFields } from '#/store/fields';

/** Whether a learner who stops their first lesson is asked why. False once they have answered. */
interface SettingState {
  isShowReportFirstLearn: boolean;
  /** The same for the learner's first free talk. */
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
