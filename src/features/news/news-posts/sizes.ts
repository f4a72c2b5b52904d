import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

/** The space on either side of a post. */
export const MARGIN = ratioW(16);
export const contentWidth = CommonSize.srcWidth - 2 * MARGIN;
