/*
 * Declares the translator feature, with an empty table of screens.
 */
import type { Feature } from '#/services/feature';

export const translator: Feature = { screens: {} };
