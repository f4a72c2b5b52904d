import type { Feature } from '#/services/feature';

export const yearReview: Feature = {};
