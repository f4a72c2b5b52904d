import type { Feature } from '#/services/feature';

/** Short stories to read, word by word where the learner wants to. */
export const stories: Feature = { screens: {} };
