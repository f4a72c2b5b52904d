import type { RouteName } from '#/constants/route-names';
import { monitoring } from '#/services/monitoring';
import { getCurrentRoute, getPreviousRoute } from '#/services/navigation';

let watched: RouteName | undefined;

/** Each route that comes to the front is a view of its own for monitoring. */
export function watchViews() {
  const [route, previous] = [getCurrentRoute(), getPreviousRoute()];
  if (!route || route === watched) return;
  if (watched) monitoring.stopView(watched);
  watched = route;
  monitoring.startView(route);
  if (previous) monitoring.setAttribute('previousScreen', previous);
}
