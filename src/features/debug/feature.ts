import { isDebugBuild } from '#/constants/settings';
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { GlobalDebug } from './components/GlobalDebug';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.NETWORK_LOGGER_SCREEN]: { widget?: string } | undefined;
  }
}

export const debug: Feature = {
  overlays: isDebugBuild ? [GlobalDebug] : [],
  screens: {
    [SCREEN_NAME.NETWORK_LOGGER_SCREEN]: () => import('./screens/DebugScreen'),
  },
  links: isDebugBuild
    ? {
        [SCREEN_NAME.NETWORK_LOGGER_SCREEN]: (query) => ({
          widget: query.get('widget') ?? undefined,
        }),
      }
    : {},
};
