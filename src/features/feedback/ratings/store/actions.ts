import { createAction } from '@reduxjs/toolkit';

import { fieldAction } from '#/store/fields';

import type { RatingState } from '../logic/rules';

export const onUpOT = createAction('UP_ON_TAP');
export const onUpLT = createAction('UP_LONG_TIENG');
export const onUpNH = createAction('UP_NGHE_HIEU');
export const onUpPA = createAction('UP_PHAT_AM');

export const onUpdateOT = fieldAction<RatingState, 'countOT'>('UPDATE_OT');
export const onUpdateLT = fieldAction<RatingState, 'countLT'>('UPDATE_LT');
export const onUpdateNH = fieldAction<RatingState, 'countNH'>('UPDATE_NH');
export const onUpdatePA = fieldAction<RatingState, 'countPA'>('UPDATE_PA');

export const onUpdateLastDateShow = createAction('UPDATE_LAST_DATE_SHOW', () => ({
  payload: new Date().toISOString(),
}));
export const onUpdateLevelLearnedAfterSkip = createAction<{
  data: { newLevelId: number | string };
}>('ON_UPDATE_LEVEL_LEARNED_AFTER_SKIP');
export const onResetLevelLearned = createAction('ON_RESET_LEVEL_LEARNED');

export const onUpdateShowRating = fieldAction<RatingState, 'isShowRating'>('ON_UPDATE_SHOW_RATING');
export const onUpdateDisableShowRating = fieldAction<RatingState, 'isDisableShowRating'>(
  'ON_UPDATE_DISABLE_SHOW_RATING',
);
export const updateTimeShowLatest = fieldAction<RatingState, 'timeShowLatest'>(
  'UPDATE_TIME_SHOW_LATEST',
);
export const updateShowAfterThreeDay = fieldAction<RatingState, 'showAfterThreeDay'>(
  'UPDATE_SHOW_AFTER_THREE_DAY',
);
