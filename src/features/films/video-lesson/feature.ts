/*
 * Registers the film lesson's screen, whose module is loaded on demand.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const videoLesson: Feature = {
  screens: { [SCREEN_NAME.VIDEO_LEARNING]: () => import('./VideoLearning') },
};
