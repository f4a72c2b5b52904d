import { BrokenPart } from './BrokenPart';
import type { FallbackProps } from './GlobalErrorBoundries';

/**
 * Replaces a screen that has failed to render. Its text only asks for a restart, while the default text of
 * `BrokenPart` also asks the learner to report the problem.
 */
export const BrokenPage = ({ onRetry }: FallbackProps) => (
  <BrokenPart text="Đã có lỗi xảy ra, bạn vui lòng khởi động lại ứng dụng nhé." onRetry={onRetry} />
);
