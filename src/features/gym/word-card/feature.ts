/*
 * Registers the word screen, whose module is imported on demand.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const wordCard: Feature = {
  screens: { [SCREEN_NAME.DETAIL_WORD_SCREEN]: () => import('./detail/WordDetail') },
};
