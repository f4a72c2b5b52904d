import type { IpaType } from '#/constants/pronunciation-codes';
import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';

import type { IpaLessonList, IpaQuestionSet, IpaResultPayload } from '../course';
import type {
  IpaDetailResult,
  IpaLessonDetail,
  IpaLessonSummary,
  IpaOutline,
} from '../newer-course';
import type { MissionContent } from './actions';

export const endPoints = {
  LIST_IPA: '/gym/ipa/lesson',
  QUESTION_IPA: '/gym/ipa/question',
  SUBMIT_IPA: '/gym/ipa/save-result',
  LEARN_FEED_IPA: '/learnfeed/level/learn-extend',
  OUTLINE_IPA: '/kivo/api/v2/ipa/outline',
  DETAIL_LESSON_IPA: '/kivo/api/v2/ipa/detail_data',
  SAVE_RESULT_IPA: '/kivo/api/v2/ipa/save_detail_result',
  SUMMARY_IPA_EXTEND: '/kivo/api/v2/ipa/lesson_summary',
};

/** The course knows a learner by the device too, signed in or not. */
const device = () => ({ device_id: GlobalVariable.deviceId });

interface LessonId {
  lesson_id?: Id;
}

export const ipaEndPoints = {
  getListIpa: () => api.get<IpaLessonList>(endPoints.LIST_IPA, device()),
  getQuestionsIpa: (data: LessonId & { type_learn?: IpaType }) =>
    api.get<IpaQuestionSet>(endPoints.QUESTION_IPA, { ...data, ...device() }),
  submitIpaResult: (result: IpaResultPayload) =>
    api.post(endPoints.SUBMIT_IPA, { ...result, ...device() }),
  getQuestionsIpaFromLearnFeed: (data: { level_mission_user_id: Id }) =>
    api.get<MissionContent | undefined>(endPoints.LEARN_FEED_IPA, { ...data, ...guestDevice() }),

  getOutlineIpa: (data: LessonId) => api.getLearn<IpaOutline>(endPoints.OUTLINE_IPA, data),
  getDetailIpa: (data: LessonId) =>
    api.getLearn<IpaLessonDetail>(endPoints.DETAIL_LESSON_IPA, data),
  saveResultIpa: (result: IpaDetailResult) =>
    GlobalVariable.accessToken
      ? api.authPostLearn(endPoints.SAVE_RESULT_IPA, result)
      : api.postLearn(endPoints.SAVE_RESULT_IPA, result),
  getIpaSummary: (data: LessonId) =>
    api.getLearn<IpaLessonSummary>(endPoints.SUMMARY_IPA_EXTEND, data),
};
