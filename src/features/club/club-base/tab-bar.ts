import { getFocusedRouteNameFromRoute, type RouteProp } from '@react-navigation/native';

import { isInClub } from '#/constants/club-routes';
import { SCREEN_NAME, type RouteName } from '#/constants/route-names';

export const HIDDEN_BAR = { display: 'none' } as const;
export const SHOWN_BAR = { display: 'flex' } as const;

/** The bar of a tab: gone while one of the club's screens is in front, but for its lobby. */
export function getTabBarStyle(route: Pick<RouteProp<Record<string, object | undefined>>, 'key'>) {
  const inFront = getFocusedRouteNameFromRoute(route) as RouteName | undefined;
  const isHidden = isInClub(inFront) && inFront !== SCREEN_NAME.LIST_ROOM_CLUB_SCREEN;
  return isHidden ? HIDDEN_BAR : SHOWN_BAR;
}
