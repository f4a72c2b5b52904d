import type { Feature } from '#/services/feature';

/** The lessons of the listening course, and where they are chosen. */
export const listeningLessons: Feature = {
  screens: {},
};
