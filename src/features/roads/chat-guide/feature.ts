import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import type { ConversationType } from './messages';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.CHAT_GUIDE_SCREEN]:
      { conversationType?: ConversationType; dropPosition?: unknown } | undefined;
  }
}

/** A written talk that the server leads, with answers to choose from. */
export const chatGuide: Feature = {
  screens: { [SCREEN_NAME.CHAT_GUIDE_SCREEN]: () => import('./ChatGuideScreen') },
};
