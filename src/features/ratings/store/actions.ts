import { createAction } from '@reduxjs/toolkit';

import { requestAction } from '#/store/requests';

import type { RatingState } from '../logic/rules';

/** A payload without the field sets it to false or 0. */
const update = <Field extends keyof RatingState>(type: string) =>
  createAction<{ data?: Partial<Pick<RatingState, Field>> } | undefined>(type);

export const onUpOT = createAction('UP_ON_TAP');
export const onUpLT = createAction('UP_LONG_TIENG');
export const onUpNH = createAction('UP_NGHE_HIEU');
export const onUpPA = createAction('UP_PHAT_AM');

export const onUpdateOT = update<'countOT'>('UPDATE_OT');
export const onUpdateLT = update<'countLT'>('UPDATE_LT');
export const onUpdateNH = update<'countNH'>('UPDATE_NH');
export const onUpdatePA = update<'countPA'>('UPDATE_PA');

export const onUpdateLastDateShow = createAction('UPDATE_LAST_DATE_SHOW', () => ({
  payload: new Date().toISOString(),
}));
export const onUpdateLevelLearnedAfterSkip = createAction<{
  data: { newLevelId: number | string };
}>('ON_UPDATE_LEVEL_LEARNED_AFTER_SKIP');
export const onResetLevelLearned = createAction('ON_RESET_LEVEL_LEARNED');

export const onUpdateShowRating = update<'isShowRating'>('ON_UPDATE_SHOW_RATING');
export const onUpdateDisableShowRating = update<'isDisableShowRating'>(
  'ON_UPDATE_DISABLE_SHOW_RATING',
);
export const updateTimeShowLatest = update<'timeShowLatest'>('UPDATE_TIME_SHOW_LATEST');
export const updateShowAfterThreeDay = update<'showAfterThreeDay'>('UPDATE_SHOW_AFTER_THREE_DAY');

/** The learner's answer to the prompt; null asks again later. */
export const onUpdateStatusRating = requestAction<{ has_rated_app: boolean | null }>(
  'ON_UPDATE_STATUS_RATING',
);
