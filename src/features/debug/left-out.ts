import type { Feature } from '#/services/feature';

/** The bundler uses this file instead of `feature.ts` in builds without the debug tools. */
export const debug: Feature = {};
