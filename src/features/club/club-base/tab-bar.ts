import { getFocusedRouteNameFromRoute, type RouteProp } from '@react-navigation/native';

import { isInClub } from '#/constants/club-routes';
import { SCREEN_NAME, type RouteName } from '#/constants/route-names';

export const HIDDEN_BAR = { display: 'none' } as const;
export const SHOWN_BAR = { display: 'flex' } as const;

/**
 * Returns the tab bar's style. The bar is hidden while the tab shows a screen of the club other than its
 * lobby. At present this never happens, because the club opens above the tabs.
 */
export function getTabBarStyle(route: Pick<RouteProp<Record<string, object | undefined>>, 'key'>) {
  const inFront = getFocusedRouteNameFromRoute(route) as RouteName | undefined;
  const isHidden = isInClub(inFront) && inFront !== SCREEN_NAME.LIST_ROOM_CLUB_SCREEN;
  return isHidden ? HIDDEN_BAR : SHOWN_BAR;
}
