/*
 * Declares a feature with no entries in its screens table.
 */
import type { Feature } from '#/services/feature';

export const wordCard: Feature = { screens: {} };
