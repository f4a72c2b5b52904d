import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { PopupCantLearn } from './topics/PopupCantLearn';
import { PopupLook } from './topics/PopupLook';

export const communicationRoad: Feature = {
  overlays: [PopupCantLearn, PopupLook],
  screens: {
    [SCREEN_NAME.SITUATION_HOME_SCREEN]: () => import('./home/SituationHomeScreen'),
    [SCREEN_NAME.SEARCH_LEARNFEED_SCREEN]: () => import('./search/SearchLearfeedScreen'),
  },
};
