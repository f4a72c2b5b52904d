import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** Lists of the stages of a road, of the words of a level, and of the roads themselves. */
export const roadLists: Feature = {
  screens: {
    [SCREEN_NAME.STAGES_SCREEN]: () => import('./stages/StagesScreen'),
    [SCREEN_NAME.LIST_WORD_SCREEN]: () => import('./words/ListWordScreen'),
    [SCREEN_NAME.JOURNEY_LIST_SCREEN]: () => import('./roads/JourneyListScreen'),
  },
};
