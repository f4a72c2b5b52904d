import type { Feature } from '#/services/feature';

/** What the bundler takes in place of `feature.ts` for a build without the debug tools. */
export const debug: Feature = {};
