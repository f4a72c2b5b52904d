import { GlobalVariable } from '#/services/global-variable';
import { api, type Params } from '#/services/http/client';
import type { Id } from '#/utils/id';

import type {
  PracticeExerciseSet,
  PracticeExerciseSummary,
  PracticeSearchResult,
  PracticeTopicDetail,
  PracticeTopicList,
} from './actions';

const endPoints = {
  DETAIL_PRACTICE: 'communicate/practice_structure/current_topic',
  PRACTICE_EXERCISE: 'communicate/practice_structure/exercise',
  PRACTICE_EXERCISE_SUBMIT: 'communicate/practice_structure/exercise_result',
  EXERCISE_SUMMARY: 'communicate/practice_structure/exercise_summary',
  PRACTICE_LIST: 'communicate/practice_structure/topics',
  PRACTICE_LIST_SEARCH: 'communicate/practice_structure/topics/search',
  ADD_TOPIC_PRACTICE: 'communicate/practice_structure/add_topic',
  SKIP_WORD: 'learnfeed/level/change-practice-deepl-status',
} as const;

const get =
  <Reply>(path: string) =>
  (data?: Params) =>
    api.get<Reply | undefined>(path, data);

export const practiceEndPoints = {
  requestDetailPractice: get<PracticeTopicDetail>(endPoints.DETAIL_PRACTICE),
  requestPracticeExercise: get<PracticeExerciseSet>(endPoints.PRACTICE_EXERCISE),
  submitPractice: (data: Params) => api.post(endPoints.PRACTICE_EXERCISE_SUBMIT, data),
  requestExerciseSummary: get<PracticeExerciseSummary>(endPoints.EXERCISE_SUMMARY),
  practiceList: get<PracticeTopicList>(endPoints.PRACTICE_LIST),
  practiceListSearch: get<PracticeSearchResult>(endPoints.PRACTICE_LIST_SEARCH),
  addTopicPractice: ({ topic_id }: { topic_id?: Id }) =>
    api.post(endPoints.ADD_TOPIC_PRACTICE, { device_id: GlobalVariable.deviceId, topic_id }),
  skipWord: (data: Params) => api.put(endPoints.SKIP_WORD, data),
};
