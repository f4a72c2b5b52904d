/*
 * Defines the requests that load the list of sounds, load questions and save a result. Both
 * loading requests go through `afterSaves`, while saving is built with `progressRequest`. Each
 * `shape` describes the list expected in the reply.
 */
import type { IpaType } from '#/constants/pronunciation-codes';
import type {
  IpaLessonList,
  IpaQuestionSet,
  IpaResultPayload,
} from '#/features/sounds/pronunciation/course';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

// All these requests contain the device's id, even if the learner is signed in.

export const getListIPA = request('GET_LIST_IPA', {
  send: afterSaves(() => api.get<IpaLessonList>('/gym/ipa/lesson', device())),
  shape: (v) => v.object({ ipa_lessons: records(v) }),
});

/**
 * `device()` is called inside the callback, so its facts are read for each request and not once at
 * import.
 */
export const getQuestionsIPA = request('GET_QUESTION_IPA', {
  send: afterSaves((data: { lesson_id?: Id; type_learn?: IpaType }) =>
    api.get<IpaQuestionSet>('/gym/ipa/question', { ...data, ...device() }),
  ),
  shape: (v) => v.object({ questions: records(v) }),
});

/**
 * `device()` is spread last, so its fields win over fields of the same name in the result.
 */
export const submitIPAResult = progressRequest('SUBMIT_IPA_RESULT', (result: IpaResultPayload) =>
  api.post('/gym/ipa/save-result', { ...result, ...device() }),
);
