import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const topicReview: Feature = {
  screens: {
    [SCREEN_NAME.CHOOSE_OPTIONS_PRACTICE_SCREEN]: () =>
      import('./screens/ChooseOptionsPracticeScreen'),
    [SCREEN_NAME.LIST_PRACTICE_SCREEN]: () => import('./screens/ListPracticeScreen'),
    [SCREEN_NAME.PRACTICE_SEARCH_SCREEN]: () => import('./screens/PracticeSearchScreen'),
    [SCREEN_NAME.PRACTICE_SCREEN]: () => import('./screens/PracticeScreen'),
    [SCREEN_NAME.USER_PRACTICE_ADD_EXP_SCREEN]: () => import('./screens/UserPracticeAddExp'),
    [SCREEN_NAME.LIST_REVIEWED_PHRASE_SCREEN]: () => import('./screens/ListReviewedPhraseScreen'),
  },
};
