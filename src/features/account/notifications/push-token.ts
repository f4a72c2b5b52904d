import { STORAGE } from '#/constants/interface';
import { readPushToken } from '#/platform/push/push-token';
import { getStorage, saveToStorage } from '#/platform/storage';
import { GlobalVariable } from '#/services/global-variable';
import { logLocally } from '#/services/local-log';
import { ask } from '#/store/ask';

import { sendFcmToken } from './requests';

async function read() {
  const token = await readPushToken();
  if (token) GlobalVariable.fcmToken = token;
  return token;
}

/**
 * Reads this device's push token, and stores it in `GlobalVariable`. Returns undefined if the device can't
 * get pushes.
 */
export function learnPushToken() {
  const token = read();
  logLocally('push messages', 'ask for the token', undefined, token);
  return token.catch(() => undefined);
}

async function handOver(device_token: string | undefined) {
  if (!device_token || !GlobalVariable.accessToken) return false;
  const known = await getStorage(STORAGE.hasFcmToken).catch(() => null);
  if (known?.includes('yes')) return false;
  return ask(sendFcmToken, { device_token }).then(
    () => true,
    () => false,
  );
}

/** Sends the push token to the server at every other start. If that fails, it is sent at the next start. */
export async function handOverPushToken() {
  const isSent = await handOver(await learnPushToken());
  await saveToStorage(STORAGE.hasFcmToken, JSON.stringify(isSent ? 'yes' : 'no'));
}
