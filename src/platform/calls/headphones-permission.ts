import { PermissionsAndroid } from 'react-native';

import { osName, osVersion } from '../device';
import { whileAsked } from '../input/system-question';

/** From Android 12 on, a call is heard in wireless headphones only if the learner allows it. Never fails. */
export async function askForHeadphones() {
  if (osName !== 'android' || Number(osVersion) < 31) return;
  const answer = PermissionsAndroid.request('android.permission.BLUETOOTH_CONNECT');
  await whileAsked(answer).catch(() => {});
}
