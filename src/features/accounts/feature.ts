import type { Feature } from '#/services/feature';

export const accounts: Feature = {};
