import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const vocabularyRoad: Feature = {
  screens: {
    [SCREEN_NAME.HOME_WORD_SCREEN]: () => import('./screens/HomeWordScreen'),
    [SCREEN_NAME.VIDEO_ROUTE_SCREEN]: () => import('./screens/VideoRoute'),
    [SCREEN_NAME.STAGE_MISSION]: () => import('./screens/StageMission'),
  },
  links: { [SCREEN_NAME.HOME_WORD_SCREEN]: () => ({}) },
};
