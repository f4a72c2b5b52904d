import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import type {} from './route-params';

/** Free talks with a character who fills the screen. */
export const characterTalk: Feature = {
  screens: {
    [SCREEN_NAME.RIVE_AI_TALKING]: () => import('./RiveAITalkingScreen'),
  },
};
