import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const placementTest: Feature = {
  screens: {
    [SCREEN_NAME.BEGIN_TEST_LEVEL]: () => import('./entry/BeginTestLevel'),
    [SCREEN_NAME.LEVEL_TEST_SCREEN]: () => import('./LevelTestScreen'),
    [SCREEN_NAME.EXAM_FINISH]: () => import('./result/ExamFinish'),
  },
};
