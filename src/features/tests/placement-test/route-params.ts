import type { SCREEN_NAME } from '#/constants/route-names';

import type { LevelTestTurn } from './requests';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.EXAM_FINISH]: LevelTestTurn;
  }
}
