import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import { getProfileScreenData, getStatistic } from '#/features/accounts/store/actions';
import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';
import { onUpdateLoadingProfile } from '#/store/flags';
import type { RootState } from '#/store/state';
import { useRequest } from '#/store/use-request';

/** Asks for the numbers whenever the tab comes into sight, and for all of it at a second press. */
export function useRefresh() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const isAsked = useSelector(({ loading }: RootState) => loading.isLoadingProfile);
  const [askNumbers] = useRequest(getStatistic);
  const [askAll] = useRequest(getProfileScreenData);

  function tell(failure: Failure) {
    // A sign-out says itself what has happened; whoever has gone on needn't hear of it.
    if (isSignedOut(failure) || !navigation.isFocused()) return;
    showError({ title: 'Đã có lỗi xảy ra, bạn vui lòng thử lại nhé' });
  }

  const refresh = useEffectEvent(() => askNumbers({ data: {}, onFail: tell }));
  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused]);

  const reload = useEffectEvent(() => {
    const rest = () => dispatch(onUpdateLoadingProfile({ data: { isLoadingProfile: false } }));
    askAll({
      data: {},
      onSuccess: rest,
      onReplaced: rest,
      onFail(failure) {
        rest();
        tell(failure);
      },
    });
  });
  useEffect(() => {
    if (isAsked) reload();
  }, [isAsked]);
}
