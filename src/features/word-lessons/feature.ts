/*
 * Registers the three lesson screens and a family of three study steps. Each loader wraps a
 * dynamic import, so a module is loaded only when its loader is called.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import { stepFamily } from '#/features/study/step';
import type { Feature } from '#/services/feature';

export const wordLessons: Feature = {
  screens: {
    [SCREEN_NAME.LEARN_WORD_SCREEN]: () => import('./screens/LearnWordScreen'),
    [SCREEN_NAME.LEARN_PHRASE_SCREEN]: () => import('./screens/LearnPhraseScreen'),
    [SCREEN_NAME.LEARN_PRACTICE_SCREEN]: () => import('./screens/LearnPracticeScreen'),
  },
  steps: stepFamily(
    ['GUESSING_IMAGE', 'LISTEN_ARRANGE_WORD_SPEAK', 'LISTEN_VIDEO_WORD_SPEAK'],
    () => import('./study-steps'),
  ),
};
