import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import type {} from './route-params';

/** Talks with a character of a role-play world, who fills the screen. */
export const characterTalk: Feature = {
  screens: {
    [SCREEN_NAME.RIVE_AI_TALKING]: () => import('./RiveAITalkingScreen'),
  },
};
