import { AppState } from 'react-native';

import { Images } from '#/assets/images';
import { toastRef } from '#/components/overlay-refs';
import { TOAST_LENGTH } from '#/constants/interface';
import { updateStatusNotification } from '#/features/account/accounts/store/actions';
import { openAppSettings } from '#/platform/microphone/mic-permission';
import {
  readNotificationPermission,
  requestNotificationPermission,
} from '#/platform/push/notification-permission';
import { GlobalVariable } from '#/services/global-variable';
import { store } from '#/store/store';
import { CommonColors } from '#/theme/colors';

import { learnPushToken } from './push-token';
import { sendFcmToken } from './requests';

/** Tells a learner in a browser that reminders are only sent to phones. This isn't shown as an error. */
export const tellWhereRemindersCome = () =>
  toastRef.current?.onShow({
    title: 'Lời nhắc học chỉ gửi đến điện thoại. Bạn bật trong ứng dụng ở đó nhé',
    icon: Images.reminder,
    color: CommonColors.text2,
    time: TOAST_LENGTH.LONG,
  });

/** Resolves when the learner has come back from another app. */
const comeBack = () =>
  new Promise<void>((resolve) => {
    const states = AppState.addEventListener('change', (state) => {
      if (state !== 'active') return;
      states.remove();
      resolve();
    });
  });

/**
 * Opens the phone's settings, and returns the permission when the learner is back. After a refusal the phone
 * doesn't ask again, so they can only allow notifications there.
 */
async function askInSettings(open: () => Promise<void>) {
  const isBack = comeBack();
  await open();
  await isBack;
  return readNotificationPermission();
}

async function tellServer() {
  const device_token = await learnPushToken();
  if (!device_token || !GlobalVariable.accessToken) return;
  store.dispatch(sendFcmToken({ data: { device_token } }));
  store.dispatch(updateStatusNotification({ data: { isAllowNotification: true } }));
}

/**
 * Asks the learner to allow notifications, and returns whether they do. If they do and are signed in, the
 * server gets this device's push token, unless `tellsServer` is false. Never fails.
 */
export async function _registerNotify({ tellsServer = true } = {}): Promise<boolean> {
  try {
    let status = await requestNotificationPermission();
    if (status === 'unavailable') tellWhereRemindersCome();
    if (status === 'blocked' && openAppSettings) status = await askInSettings(openAppSettings);
    if (status !== 'granted') return false;
  } catch {
    return false;
  }
  GlobalVariable.isGrantPermissionNoti = true;
  // This isn't awaited, because the push service may be slow.
  void (tellsServer ? tellServer() : learnPushToken());
  return true;
}
