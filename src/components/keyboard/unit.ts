import { CommonSize } from '#/theme/sizes';

/**
 * Converts a length to points from a design that is 750 units wide. The sizes of the function keys come from
 * that design.
 */
export const unit = (n: number) => (n * CommonSize.srcWidth) / 750;
