import { useNavigation } from '@react-navigation/native';

import { useLoadingWhile } from '#/components/loaders/use-loading-while';
import { showFailure } from '#/components/toasts/show-failure';
import { useRequest } from '#/store/use-request';

import type { YearEndReview } from './records';
import { requestDataNewYear } from './requests';

/** The way to the learner's year: the whole app waits until it is there. */
export function useReview(open: (review: YearEndReview) => void) {
  const navigation = useNavigation();
  const [ask, isAsking] = useRequest(requestDataNewYear);

  useLoadingWhile(isAsking);

  return () =>
    ask({
      onSuccess(review) {
        // The phone's Back button leads away from here meanwhile.
        if (navigation.isFocused()) open(review);
      },
      onFail: showFailure,
    });
}
