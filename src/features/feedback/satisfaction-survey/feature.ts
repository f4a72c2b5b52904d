import type { Feature } from '#/services/feature';

export const satisfactionSurvey: Feature = {};
