import { showFailure } from '#/components/toasts/show-failure';
import type { Failure } from '#/services/http/types';

export const TRY_AGAIN = 'Đã có lỗi xảy ra, bạn thử lại sau nha!';

/** An `onFail` callback that shows the server's message, or a general one. */
export const sayFailed = (failure: Failure) =>
  showFailure({ ...failure, message: failure.message || TRY_AGAIN });
