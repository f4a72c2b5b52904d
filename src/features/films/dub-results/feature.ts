import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const dubResults: Feature = {
  screens: {
    [SCREEN_NAME.DUBBING_RESULT]: () => import('./dub/DubbingResult'),
    [SCREEN_NAME.VOICE_OVER_FINISH_SCREEN]: () => import('./finish/VoiceOverFinishScreen'),
  },
};
