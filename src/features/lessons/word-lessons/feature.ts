import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const wordLessons: Feature = {
  screens: {
    [SCREEN_NAME.LEARN_WORD_SCREEN]: () => import('./screens/LearnWordScreen'),
    [SCREEN_NAME.LEARN_PHRASE_SCREEN]: () => import('./screens/LearnPhraseScreen'),
    [SCREEN_NAME.LEARN_PRACTICE_SCREEN]: () => import('./screens/LearnPracticeScreen'),
  },
};
