/*
 * Plugs the debug tools into the app: the bubble as an overlay, the screen that it opens, and a
 * link that can lead straight to a widget's page.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { GlobalDebug } from './components/GlobalDebug';

declare module '#/services/navigation' {
  interface RouteParams {
    /**
     * The params may be missing altogether, as the bubble opens the screen without them.
     */
    [SCREEN_NAME.NETWORK_LOGGER_SCREEN]: { widget?: string } | undefined;
  }
}

/** Only development and staging builds get this file: see `metro.config.js`. */
export const debug: Feature = {
  overlays: [GlobalDebug],
  screens: {
    [SCREEN_NAME.NETWORK_LOGGER_SCREEN]: () => import('./screens/DebugScreen'),
  },
  links: {
    // `get` returns null for a missing entry. As `undefined` it fits the params, and the screen
    // starts on the requests.
    [SCREEN_NAME.NETWORK_LOGGER_SCREEN]: (query) => ({ widget: query.get('widget') ?? undefined }),
  },
};
