import { BrokenPart } from './BrokenPart';
import type { FallbackProps } from './GlobalErrorBoundries';

/**
 * Replaces a broken screen outside lessons. Its text asks for a restart only, not for a report of the
 * problem.
 */
export const BrokenPage = ({ onRetry }: FallbackProps) => (
  <BrokenPart text="Đã có lỗi xảy ra, bạn vui lòng khởi động lại ứng dụng nhé." onRetry={onRetry} />
);
