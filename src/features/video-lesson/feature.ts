/*
 * Declares the video lesson feature, with an empty table of screens.
 */
import type { Feature } from '#/services/feature';

export const videoLesson: Feature = {
  screens: {},
};
