import { createReducer } from '@reduxjs/toolkit';

import { fieldAction, takeFields } from '#/store/fields';

/** Whether a learner who stops a first lesson is asked why. An answer turns the flag off. */
interface SettingState {
  isShowReportFirstLearn: boolean;
  /** The same for the first free talk. */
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
