import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const lessonResults: Feature = {
  screens: {
    [SCREEN_NAME.FINISH_LEARNING_SCREEN]: () => import('./screens/FinishLearningScreen'),
    [SCREEN_NAME.INTRO_SCREEN]: () => import('./screens/IntroScreen'),
  },
};
