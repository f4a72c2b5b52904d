/*
 * Maps both matching screens to dynamic imports, so their modules load on demand, and brings in
 * their parameter types.
 */
import './route-params';
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

/** Finds a partner for an activity. */
export const clubMatching: Feature = {
  screens: {
    [SCREEN_NAME.FIND_FRIEND_SCREEN]: () => import('./FindFriendScreen'),
    [SCREEN_NAME.CHOOSE_ACTION_SCREEN]: () => import('./ChooseAction'),
  },
};
