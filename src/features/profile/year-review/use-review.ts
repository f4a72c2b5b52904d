import { useLoadingWhile } from '#/components/loaders/use-loading-while';
import { showFailure } from '#/components/toasts/show-failure';
import { useOpening } from '#/store/use-opening';

import type { YearEndReview } from './records';
import { requestDataNewYear } from './requests';

/** Loads the learner's year and then calls `open`. The whole app is covered by a loader meanwhile. */
export function useReview(open: (review: YearEndReview) => void) {
  const [ask, isAsking] = useOpening(requestDataNewYear);

  useLoadingWhile(isAsking);

  return () => ask({ onSuccess: open, onFail: showFailure });
}
