import type { NamedLesson } from '#/features/course/learn-feed/open-lesson';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** How many lessons are left before a locked review opens, and which of them is next. */
export interface LockState {
  number_of_remaining_lesson?: number;
  suggest_lesson?: NamedLesson & { name_en?: string; name_vi?: string; thumbnail?: string };
}

export const requestLockState = request('REQUEST_LOCK_STATE', {
  send: ({ lesson_id }: { lesson_id: Id }) =>
    api.get<LockState>('communicate/practice_lesson_lock_state', { lesson_id }),
});
