import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const league: Feature = {
  screens: {
    [SCREEN_NAME.USER_RANKING_ADD_EXP_SCREEN]: () => import('./screens/UserRankingAddExp'),
    [SCREEN_NAME.USER_RANKING_SCREEN]: () => import('./screens/UserRankingScreen'),
  },
};
