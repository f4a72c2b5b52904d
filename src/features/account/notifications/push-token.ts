import { readPushToken } from '#/platform/push/push-token';
import { GlobalVariable } from '#/services/global-variable';
import { logLocally } from '#/services/local-log';

async function read() {
  const token = await readPushToken();
  if (token) GlobalVariable.fcmToken = token;
  return token;
}

/** Learns under which address pushes reach this device. Nothing where none do. */
export function learnPushToken() {
  const token = read();
  logLocally('push messages', 'ask for the token', undefined, token);
  return token.catch(() => undefined);
}
