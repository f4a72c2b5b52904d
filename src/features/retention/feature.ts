import type { Feature } from '#/services/feature';

export const retention: Feature = {};
