import type { Feature } from '#/services/feature';

/** The vocabulary road as a map of its stages. */
export const stageMap: Feature = {
  screens: {},
};
