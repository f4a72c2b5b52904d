import { useLoadingWhile } from '#/components/loaders/use-loading-while';
import { showFailure } from '#/components/toasts/show-failure';
import { useOpening } from '#/store/use-opening';

import type { YearEndReview } from './records';
import { requestDataNewYear } from './requests';

/** The way to the learner's year: the whole app waits until it is there. */
export function useReview(open: (review: YearEndReview) => void) {
  const [ask, isAsking] = useOpening(requestDataNewYear);

  useLoadingWhile(isAsking);

  return () => ask({ onSuccess: open, onFail: showFailure });
}
