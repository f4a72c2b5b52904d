import { updateComboLockStatus } from '#/features/study/study-lessons/store/actions';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { store } from '#/store/store';

import type { GymHub } from './records';

/** The shape of a row of cards. */
const row: Shape = (v) => v.optional(v.object({ data: v.optional(v.array(v.object({}))) }));

export const requestDataGym = request('REQUEST_DATA_GYM', {
  send: afterSaves(() => api.get<GymHub | undefined>('gym/course', device())),
  shape: (v) => v.optional(v.object({ course_foundation: row(v), entertainment_library: row(v) })),
  /** Locks the vocabulary course if the reply says so. Only `comboLockStatus` can unlock it. */
  keepAfter(hub) {
    const course = hub?.course_foundation?.data?.find(({ type }) => type === 'TU_VUNG');
    if (course?.lock_popup?.type !== 'VOCAB_COURSE_LOCK_ONBOARD') return;
    store.dispatch(updateComboLockStatus({ data: { combo_lock_status: true } }));
  },
});

/** Fetches whether the vocabulary course is still locked. */
export const comboLockStatus = request('REQUEST_COMBO_LOCK_STATUS', {
  send: () => api.get<{ is_lock?: boolean } | undefined>('gym/course/combo_lock_status', device()),
  afterPause: true,
  // A new request replaces all earlier ones, so that a late reply can't overwrite a newer one in the store.
  replaces: 'all',
  keepAfter(status) {
    store.dispatch(updateComboLockStatus({ data: { combo_lock_status: status?.is_lock } }));
  },
});

/** Suggests what to learn next. Not used yet. @public */
export const requestLessonSuggest = request('REQUEST_LESSON_SUGGEST', {
  send: () => api.get('communicate/suggest_lesson', device()),
});
