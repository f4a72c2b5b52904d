import './route-params';
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** The club's lobby with its live rooms, and the film that explains the club. */
export const clubLobby: Feature = {
  screens: {
    [SCREEN_NAME.LIST_ROOM_CLUB_SCREEN]: () => import('./ListRoomClubScreen'),
    [SCREEN_NAME.GUIDE_VIDEO_SCREEN]: () => import('./guide/GuideVideoScreen'),
  },
};
