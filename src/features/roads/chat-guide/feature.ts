import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import type { ConversationType } from './messages';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.CHAT_GUIDE_SCREEN]:
      { conversationType?: ConversationType; dropPosition?: unknown } | undefined;
  }
}

/** A chat with a bot, which the server leads. */
export const chatGuide: Feature = {
  screens: { [SCREEN_NAME.CHAT_GUIDE_SCREEN]: () => import('./ChatGuideScreen') },
};
