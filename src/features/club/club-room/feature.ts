import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const clubRoom: Feature = {
  screens: { [SCREEN_NAME.ROOM_GAME_SCREEN]: () => import('./RoomGameScreen') },
};
