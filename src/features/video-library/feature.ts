/*
 * Declares the video library feature, with an empty table of screens.
 */
import type { Feature } from '#/services/feature';

export const videoLibrary: Feature = {
  screens: {},
};
