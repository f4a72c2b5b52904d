import type { SCREEN_NAME } from '#/constants/route-names';

import type { Entry } from './entering/enter-room';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.ROOM_GAME_SCREEN]: Entry;
  }
}
