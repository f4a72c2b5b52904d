/*
 * Declares a feature with an empty screen map and nothing else.
 */
import type { Feature } from '#/services/feature';

export const dubLists: Feature = {
  screens: {},
};
