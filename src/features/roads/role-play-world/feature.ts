import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** Small worlds to walk through, with people to talk to and quests. */
export const rolePlayWorld: Feature = {
  screens: {
    [SCREEN_NAME.MINI_GAME_RIVE_SCREEN]: () => import('./RolePlayWorldScreen'),
  },
};
