import type { Feature } from '#/services/feature';

export const books: Feature = { screens: {} };
