import type { Feature } from '#/services/feature';

/** The Quibo tab, and the talks with the tutor that it and the lessons lead to. */
export const aiTutor: Feature = {
  screens: {},
};
