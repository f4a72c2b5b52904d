/*
 * Declares a feature whose table of screens is empty.
 */
import type { Feature } from '#/services/feature';

export const stageEnd: Feature = { screens: {} };
