import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { showFailure } from '#/components/toasts/show-failure';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { loadCommonMedia } from '#/media/common-media';
import type { Failure } from '#/services/http/types';
import { trackingScreen } from '#/services/tracking';
import { actionRenderGym, onUpdateLoadingGym } from '#/store/flags';
import { useSelector } from '#/store/selectors';
import { useRequest } from '#/store/use-request';

import type { GymHub } from '../records';
import { requestDataGym } from '../requests';

/**
 * Loads the content of the Gym tab when the tab is first opened, when a lesson elsewhere may have changed
 * it, and when the learner presses the open tab again.
 */
export function useHub() {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isPressed = useSelector(({ loading }) => loading.isLoadingGym);
  const isOutdated = useSelector(({ render }) => render.isRenderGym);
  const [request, isBusy] = useRequest(requestDataGym);
  const [hub, setHub] = useState<GymHub>();
  const [hasFailed, setFailed] = useState(false);

  function load() {
    const restTab = () => {
      if (isPressed) dispatch(onUpdateLoadingGym({ data: { isLoadingGym: false } }));
    };
    const onFail = (failure: Failure) => {
      restTab();
      setFailed(true);
      if (isPressed) showFailure(failure);
    };
    request({
      onSuccess(reply?: GymHub) {
        if (!reply) return onFail({});
        restTab();
        setHub(reply);
        loadCommonMedia(reply);
      },
      onFail,
    });
  }

  const isOpen = useRef(false);
  const show = useEffectEvent(() => {
    if (isOpen.current && !isOutdated) return;
    isOpen.current = true;
    trackingScreen(SCREEN_TRACKING.GYM_SCREEN);
    if (isOutdated) dispatch(actionRenderGym({ data: { isRenderGym: false } }));
    load();
  });
  useEffect(() => show(), [isFocused]);

  const reload = useEffectEvent(load);
  useEffect(() => {
    if (isPressed) reload();
  }, [isPressed]);

  // After an unmount, the request's callbacks don't run, so `isLoadingGym` is reset here.
  useEffect(
    () => () => void dispatch(onUpdateLoadingGym({ data: { isLoadingGym: false } })),
    [dispatch],
  );

  const isFailed = hasFailed && !hub && !isBusy;
  return { hub, isLoading: isBusy || (!hub && !isFailed), isFailed, load };
}
