import { BrokenPart } from './BrokenPart';
import type { FallbackProps } from './GlobalErrorBoundries';

/** Stands for a screen without a lesson, where there is nothing to report. */
export const BrokenPage = ({ onRetry }: FallbackProps) => (
  <BrokenPart text="Đã có lỗi xảy ra, bạn vui lòng khởi động lại ứng dụng nhé." onRetry={onRetry} />
);
