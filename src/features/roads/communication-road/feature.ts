import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const communicationRoad: Feature = {
  popups: () => import('./Popups'),
  screens: {
    [SCREEN_NAME.SITUATION_HOME_SCREEN]: () => import('./home/SituationHomeScreen'),
    [SCREEN_NAME.SEARCH_LEARNFEED_SCREEN]: () => import('./search/SearchLearfeedScreen'),
  },
};
