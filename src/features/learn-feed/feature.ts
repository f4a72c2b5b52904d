import type { Feature } from '#/services/feature';

export const learnFeed: Feature = {};
