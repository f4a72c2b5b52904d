import { appVersion } from '#/platform/device';
import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';

import type { ListeningCourseReply, ListeningLessonEntry, ListeningStage } from '../course';
import type {
  ListenFinish,
  ListenFinishResult,
  ListeningLesson,
  ListenStepResult,
} from '../lesson';

export const endPoints = {
  COURSE: 'gym/course/listening',
  LESSON: 'gym/course/listening/lesson',
  STAGE: 'gym/course/listening/stage',
  LESSON_DETAIL: 'gym/course/listening/lesson-detail',
  LESSON_COMPLETE: 'gym/course/listening/lesson/lesson-complete',
};

const guestApp = () => (GlobalVariable.accessToken ? {} : { app_version: appVersion });

export const listenEndPoints = {
  requestDataListening: ({ lessonId = '' }: { lessonId?: Id }) =>
    api.get<ListeningLesson>(`${endPoints.LESSON}/${encodeURIComponent(lessonId)}`, guestDevice()),
  requestListListening: (data: { stage_id?: Id }) =>
    api.get<ListeningCourseReply>(endPoints.COURSE, { ...data, ...guestDevice(), ...guestApp() }),
  requestListeningDetail: (data: { stage_id?: Id }) =>
    api.get<{ lessons?: ListeningLessonEntry[] }>(endPoints.LESSON, { ...data, ...guestDevice() }),
  requestListLevel: (data: { course_id: number }) =>
    api.get<{ stage_data?: ListeningStage[] }>(endPoints.STAGE, { ...data, ...guestDevice() }),
  saveLearnListen: (result: ListenStepResult) =>
    api.post(endPoints.LESSON_DETAIL, { ...result, ...guestDevice() }),
  requestResultFinishLearn: (finish: ListenFinish) =>
    api.post<ListenFinishResult>(endPoints.LESSON_COMPLETE, { ...finish, ...guestDevice() }),
};
