import { CommonSize } from '#/theme/sizes';

/**
 * Scales a length from the design of the function keys, which is 750 units wide, to the width of the screen.
 */
export const unit = (n: number) => (n * CommonSize.srcWidth) / 750;
