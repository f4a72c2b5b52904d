import type { Feature } from '#/services/feature';

/** The lessons of both pronunciation courses, and where they are chosen. */
export const soundLessons: Feature = {
  screens: {},
};
