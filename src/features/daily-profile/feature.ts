/*
 * Declares a feature with an empty set of screens and nothing else.
 */
import type { Feature } from '#/services/feature';

export const dailyProfile: Feature = { screens: {} };
