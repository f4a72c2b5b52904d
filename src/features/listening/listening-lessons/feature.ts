import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** The lessons of the listening course, and where they are chosen. */
export const listeningLessons: Feature = {
  screens: {
    [SCREEN_NAME.LIST_LISTEN_SCREEN]: () => import('./course/LearnListeningScreen'),
    [SCREEN_NAME.LIST_LEVEL_SCREEN]: () => import('./course/ListLevelScreen'),
    [SCREEN_NAME.LISTENING_SCREEN]: () => import('./player/ListeningScreen'),
    [SCREEN_NAME.FINISH_LISTEN_SCREEN]: () => import('./result/FinishListenScreen'),
  },
};
