import type { Feature } from '#/services/feature';

export const certificates: Feature = { screens: {} };
