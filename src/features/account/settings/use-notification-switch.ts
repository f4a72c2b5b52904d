import { useEffect, useEffectEvent, useState } from 'react';
import { AppState } from 'react-native';

import { showError } from '#/components/toasts/toast-facade';
import { updateStatusNotification } from '#/features/account/accounts/store/actions';
import { learnPushToken } from '#/features/account/notifications/push-token';
import { _registerNotify } from '#/features/account/notifications/register';
import {
  removeFcmTokenWithoutLogout,
  sendFcmToken,
} from '#/features/account/notifications/requests';
import { openAppSettings } from '#/platform/microphone/mic-permission';
import { readNotificationPermission } from '#/platform/push/notification-permission';
import { GlobalVariable } from '#/services/global-variable';
import { allUsersTopic, unsubscribeFromTopic } from '#/services/push-topics';
import { useShallowEqualSelector } from '#/store/selectors';
import { store } from '#/store/store';

const readAllowed = () =>
  readNotificationPermission().then(
    (status) => status === 'granted',
    () => false,
  );

/** The server is told what the learner has changed in the system's settings. */
async function tellServer(isAllowNotification: boolean) {
  if (!isAllowNotification) {
    store.dispatch(removeFcmTokenWithoutLogout({}));
    unsubscribeFromTopic(allUsersTopic());
    return;
  }
  const device_token = GlobalVariable.fcmToken ?? (await learnPushToken());
  if (device_token) store.dispatch(sendFcmToken({ data: { device_token } }));
}

/** Only the system turns notifications on and off: the switch shows how it stands there. */
export function useNotificationSwitch() {
  const isAllowed = useShallowEqualSelector(({ user }) => user.isAllowNotification);
  /** Where a tap has put the switch, until the system has had its say. */
  const [tapped, setTapped] = useState<boolean>();
  const isOn = tapped ?? isAllowed;

  const follow = useEffectEvent((isAllowNotification: boolean) => {
    store.dispatch(updateStatusNotification({ data: { isAllowNotification } }));
    setTapped(undefined);
  });
  useEffect(() => {
    void readAllowed().then(follow);
    // The learner may come back from the system's settings.
    const states = AppState.addEventListener('change', async (state) => {
      if (state !== 'active') return;
      const isAllowedNow = await readAllowed();
      follow(isAllowedNow);
      await tellServer(isAllowedNow);
    });
    return () => states.remove();
  }, []);

  /** `wasOn` tells how the switch stood before the tap. */
  async function change(wasOn: boolean) {
    if (!wasOn) {
      if (!(await _registerNotify())) setTapped(undefined);
      return;
    }
    await openAppSettings?.().catch(() => {
      setTapped(undefined);
      showError();
    });
  }

  return { isOn, setToggle: setTapped, change: (wasOn: boolean) => void change(wasOn) };
}
