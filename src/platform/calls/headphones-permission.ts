import { PermissionsAndroid } from 'react-native';

import { osName, osVersion } from '../device';
import { whileAsked } from '../input/system-question';

/** Asks to use wireless headphones in calls, as Android 12 and later require. Never rejects. */
export async function askForHeadphones() {
  if (osName !== 'android' || Number(osVersion) < 31) return;
  const answer = PermissionsAndroid.request('android.permission.BLUETOOTH_CONNECT');
  await whileAsked(answer).catch(() => {});
}
