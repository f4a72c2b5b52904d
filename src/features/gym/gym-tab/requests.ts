import { put } from 'redux-saga/effects';

import { afterSaves } from '#/components/saves/after-saves';
import { updateComboLockStatus } from '#/features/study/study-lessons/store/actions';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';

import type { GymHub } from './records';

/** A row of cards. */
const row: Shape = (v) => v.optional(v.object({ data: v.optional(v.array(v.object({}))) }));

export const requestDataGym = request('REQUEST_DATA_GYM', {
  send: afterSaves(() => api.get<GymHub | undefined>('gym/course', device())),
  shape: (v) => v.nullish(v.object({ course_foundation: row(v), entertainment_library: row(v) })),
  /** The hub only ever shuts the vocabulary course: opening it takes a request of its own. */
  *keepAfter(hub) {
    const course = hub?.course_foundation?.data?.find(({ type }) => type === 'TU_VUNG');
    if (course?.lock_popup?.type !== 'VOCAB_COURSE_LOCK_ONBOARD') return;
    yield put(updateComboLockStatus({ data: { combo_lock_status: true } }));
  },
});

/** Whether the vocabulary course is still shut. */
export const comboLockStatus = request('REQUEST_COMBO_LOCK_STATUS', {
  send: () => api.get<{ is_lock?: boolean } | undefined>('gym/course/combo_lock_status', device()),
  afterPause: true,
  // The answer is kept, and may open the course.
  replaces: 'all',
  *keepAfter(status) {
    yield put(updateComboLockStatus({ data: { combo_lock_status: status?.is_lock } }));
  },
});

/** What to learn next. Nobody asks yet. */
export const requestLessonSuggest = request('REQUEST_LESSON_SUGGEST', {
  send: () => api.get('communicate/suggest_lesson', device()),
});
