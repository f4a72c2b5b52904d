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

/** Tells the server whether notifications are now allowed in the phone's settings. */
async function tellServer(isAllowNotification: boolean) {
  if (!isAllowNotification) {
    store.dispatch(removeFcmTokenWithoutLogout({}));
    unsubscribeFromTopic(allUsersTopic());
    return;
  }
  const device_token = GlobalVariable.fcmToken ?? (await learnPushToken());
  if (device_token) store.dispatch(sendFcmToken({ data: { device_token } }));
}

/**
 * The state of the switch for notifications. The phone decides whether they are allowed, so the switch shows
 * the phone's setting.
 */
export function useNotificationSwitch() {
  const isAllowed = useShallowEqualSelector(({ user }) => user.isAllowNotification);
  /** The position after a tap, until the phone's setting has been read again. */
  const [tapped, setTapped] = useState<boolean>();
  const isOn = tapped ?? isAllowed;

  const follow = useEffectEvent((isAllowNotification: boolean) => {
    store.dispatch(updateStatusNotification({ data: { isAllowNotification } }));
    setTapped(undefined);
  });
  useEffect(() => {
    void readAllowed().then(follow);
    // The learner may be coming back from the phone's settings.
    const states = AppState.addEventListener('change', async (state) => {
      if (state !== 'active') return;
      const isAllowedNow = await readAllowed();
      follow(isAllowedNow);
      await tellServer(isAllowedNow);
    });
    return () => states.remove();
  }, []);

  /** `wasOn` is the position of the switch before the tap. */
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
