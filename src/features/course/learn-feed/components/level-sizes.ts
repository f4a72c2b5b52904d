import { ratioW } from '#/theme/scale';

/** The width of a level, and the gap between two levels, in the vocabulary road's row of levels. */
export const itemWidth = ratioW(64);
export const itemSeparatorComponentWidth = ratioW(16);
