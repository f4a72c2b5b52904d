import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

/** A post keeps so much free on either side. */
export const MARGIN = ratioW(16);
export const contentWidth = CommonSize.srcWidth - 2 * MARGIN;
