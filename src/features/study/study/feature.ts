/*
 * Registers the study screen with a loader that imports it on demand.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const study: Feature = {
  screens: { [SCREEN_NAME.STUDY_SCREEN]: () => import('./player/StudyScreen') },
};
