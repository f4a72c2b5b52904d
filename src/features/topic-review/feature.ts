/*
 * Declares the topic review feature, with an empty table of screens.
 */
import type { Feature } from '#/services/feature';

export const topicReview: Feature = { screens: {} };
