import { appVersion } from '#/platform/device';
import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

import type {
  ListenFinish,
  ListenFinishResult,
  ListeningCourseReply,
  ListeningLesson,
  ListeningLessonEntry,
  ListeningStage,
  ListenStepResult,
} from './records';

const COURSE = 'gym/course/listening';
const LESSON = `${COURSE}/lesson`;

const guestApp = () => (GlobalVariable.accessToken ? {} : { app_version: appVersion });

export const onRequestGetListening = request('REQUEST_GET_LISTENING', {
  send: afterSaves((data: { stage_id?: Id }) =>
    api.get<ListeningCourseReply>(COURSE, { ...data, ...guestDevice(), ...guestApp() }),
  ),
  shape: (v) => v.object({ stages: records(v) }),
});

/** The lessons of a stage. */
export const onRequestGetListeningDetail = request('REQUEST_GET_LISTENING_DETAIL', {
  send: afterSaves((data: { stage_id?: Id }) =>
    api.get<{ lessons?: ListeningLessonEntry[] }>(LESSON, { ...data, ...guestDevice() }),
  ),
  shape: (v) => v.object({ lessons: records(v) }),
});

export const onRequestGetListLevel = request('REQUEST_GET_LIST_LEVEL', {
  send: afterSaves((data: { course_id: number }) =>
    api.get<{ stage_data?: ListeningStage[] }>(`${COURSE}/stage`, { ...data, ...guestDevice() }),
  ),
  shape: (v) => v.object({ stage_data: records(v) }),
});

/**
 * Loads a lesson. If a campaign opens the player without an id, the request is sent all the same, and the
 * server finds nothing. That isn't reported as a fault of the app.
 */
export const onRequestGetListen = request('REQUEST_GET_LISTEN', {
  send: ({ lessonId = '' }: { lessonId?: Id }) =>
    api.get<ListeningLesson>(`${LESSON}/${encodeURIComponent(lessonId)}`, guestDevice()),
  shape: (v) => v.object({ lesson_data: records(v) }),
});

export const onSaveResultLearnListen = progressRequest(
  'SAVE_RESULT_LEARN_LISTEN',
  (result: ListenStepResult) =>
    api.post(`${COURSE}/lesson-detail`, { ...result, ...guestDevice() }),
);

/** Ends a lesson. The server computes the lesson's score from the saved steps. */
export const onRequestResultFinishLearn = progressRequest(
  'REQUEST_RESULT_FINISH_LEARN',
  (data: ListenFinish) =>
    api.post<ListenFinishResult>(`${LESSON}/lesson-complete`, { ...data, ...guestDevice() }),
  { isEnd: true },
);
