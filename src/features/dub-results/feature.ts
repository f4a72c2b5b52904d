/*
 * Declares a feature whose screen map is empty.
 */
import type { Feature } from '#/services/feature';

export const dubResults: Feature = {
  screens: {},
};
