import { CommonSize } from '#/theme/sizes';

/**
 * Scales a length from a design for a screen 750 wide. The sizes of the function keys come from that design.
 */
export const unit = (n: number) => (n * CommonSize.srcWidth) / 750;
