import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const videoLibrary: Feature = {
  screens: {
    [SCREEN_NAME.LIBRARY_VIDEO_SCREEN]: () => import('./home/LibraryVideo'),
    [SCREEN_NAME.DETAIL_TOPIC_SCREEN]: () => import('./topic/DetailTopic'),
    [SCREEN_NAME.DETAIL_VIDEO_SCREEN]: () => import('./detail/DetailVideo'),
  },
};
