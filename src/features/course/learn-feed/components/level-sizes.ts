import { ratioW } from '#/theme/scale';

/** The row of levels: how wide a level is, and what lies between two. */
export const itemWidth = ratioW(64);
export const itemSeparatorComponentWidth = ratioW(16);
