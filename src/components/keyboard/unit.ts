import { CommonSize } from '#/theme/sizes';

/** Function keys are measured for a window that is 750 wide. */
export const unit = (n: number) => (n * CommonSize.srcWidth) / 750;
