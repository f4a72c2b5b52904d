import type { RouteName } from '#/constants/route-names';
import { monitoring } from '#/services/monitoring';
import { getCurrentRoute, getPreviousRoute } from '#/services/navigation';

let watched: RouteName | undefined;

/**
 * Starts a view in monitoring for each screen that comes to the front, and ends the view of the screen
 * before it.
 */
export function watchViews() {
  const [route, previous] = [getCurrentRoute(), getPreviousRoute()];
  if (!route || route === watched) return;
  if (watched) monitoring.stopView(watched);
  watched = route;
  monitoring.startView(route);
  if (previous) monitoring.setAttribute('previousScreen', previous);
}
