import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { lessonSetsReducer } from './slice';

export const lessonSets: Feature = {
  slices: { lessonSets: lessonSetsReducer },
  screens: {
    [SCREEN_NAME.MY_LESSON_SET_SCREEN]: () => import('./screens/MyLessonSetScreen'),
    [SCREEN_NAME.CREATE_TOPIC_SCREEN]: () => import('./screens/CreateTopicScreen'),
    [SCREEN_NAME.ADD_ITEM_TOPIC_SCREEN]: () => import('./screens/AddItemTopicScreen'),
    [SCREEN_NAME.DETAIL_MY_LESSON_SET_SCREEN]: () => import('./screens/DetailMyLessonSetScreen'),
    [SCREEN_NAME.EDIT_MY_LESSON_SET_SCREEN]: () => import('./screens/EditMyLessonSetScreen'),
    [SCREEN_NAME.PRONUNCIATION_PRACTICE_SCREEN]: () =>
      import('./practice/PronunciationPracticeScreen'),
  },
  popups: () => import('./Popups'),
};
