/*
 * Maps route names to the screens for dubbing films. Each screen's module is imported only when
 * its loader is called.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const dubLists: Feature = {
  screens: {
    [SCREEN_NAME.LIST_VOICE_OVER_SCREEN]: () => import('./list/ListRerezOzaScreen'),
    [SCREEN_NAME.LIST_WATCHED_SCREEN]: () => import('./ListWatchedScreen'),
    [SCREEN_NAME.WATCH_VIDEO_SCREEN]: () => import('./watch/WatchVideoScreen'),
  },
};
