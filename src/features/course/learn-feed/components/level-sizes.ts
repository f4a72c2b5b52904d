import { ratioW } from '#/theme/scale';

/** In the row of levels: the width of a level, and the gap between two levels. */
export const itemWidth = ratioW(64);
export const itemSeparatorComponentWidth = ratioW(16);
