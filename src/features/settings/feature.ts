import type { Feature } from '#/services/feature';

export const settings: Feature = { screens: {} };
