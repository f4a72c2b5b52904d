import type { Feature } from '#/services/feature';

export const profile: Feature = { screens: {} };
