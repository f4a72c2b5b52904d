import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** A talk with the tutor that reviews a topic. The learner speaks or types. */
export const reviewTalk: Feature = {
  screens: {
    [SCREEN_NAME.PRACTICE_GPT_TAB]: () => import('./talk/PracticeGptTab'),
    [SCREEN_NAME.SUMMARY_PRACTICE_GPT_SCREEN]: () => import('./summary/SummaryPracticeGptTab'),
  },
};
