import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';

import { showError } from '#/components/toasts/toast-facade';
import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';
import { onUpdateLoadingProfile } from '#/store/flags';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import { getProfileScreenData } from './requests/profile';

/** Loads the profile and the statistics again when the learner presses the Profile tab while it is open. */
export function useProfileReload() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isAsked = useSelector(({ loading }) => loading.isLoadingProfile);
  const [ask] = useRequest(getProfileScreenData);

  /** Shows an error, unless the learner has left the tab or has been signed out. */
  function tell(failure: Failure) {
    if (isSignedOut(failure) || !navigation.isFocused()) return;
    showError({ title: 'Đã có lỗi xảy ra, bạn vui lòng thử lại nhé' });
  }

  function load(onFail?: (failure: Failure) => void) {
    const rest = () => dispatch(onUpdateLoadingProfile({ data: { isLoadingProfile: false } }));
    ask({
      data: {},
      onSuccess: rest,
      onFail(failure) {
        rest();
        onFail?.(failure);
      },
    });
  }

  const reload = useEffectEvent(() => load(tell));
  useEffect(() => {
    if (isAsked) reload();
  }, [isAsked]);

  return { tell, load };
}
