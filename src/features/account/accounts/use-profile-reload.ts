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

/** Loads profile and numbers again at a second press on the Profile tab. */
export function useProfileReload() {
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const isAsked = useSelector(({ loading }) => loading.isLoadingProfile);
  const [ask] = useRequest(getProfileScreenData);

  /** For what the learner sees: whoever has gone on, or has been signed out, needn't hear of it. */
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
