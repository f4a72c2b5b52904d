import type { Feature } from '#/services/feature';

/** Talks with a filmed character. */
export const videoTalk: Feature = {
  screens: {},
};
