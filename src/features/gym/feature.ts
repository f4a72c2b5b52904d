import type { Feature } from '#/services/feature';

export const gym: Feature = { screens: {} };
