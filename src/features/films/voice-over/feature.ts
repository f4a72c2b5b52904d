import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const voiceOver: Feature = {
  screens: {
    [SCREEN_NAME.NEW_VOICE_OVER_SCREEN]: () => import('./screens/VoiceOverScreen'),
  },
};
