import type { Feature } from '#/services/feature';

export const onboarding: Feature = {};
