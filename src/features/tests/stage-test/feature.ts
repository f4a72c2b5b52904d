/*
 * Maps the route names of three test screens to functions that import each screen only when they
 * are called.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const stageTest: Feature = {
  screens: {
    [SCREEN_NAME.BEGIN_TEST_SCREEN]: () => import('./screens/BeginTestScreen'),
    [SCREEN_NAME.FINISH_TEST_SCREEN]: () => import('./screens/FinishTestScreen'),
    [SCREEN_NAME.DONE_FINISH_TEST_SCREEN]: () => import('./screens/DoneFinishTestScreen'),
  },
};
