import Constants from 'expo-constants';

import { getStorage, saveToStorage } from './storage';

const KEY = 'device-id';

export const appVersion = Constants.expoConfig?.version ?? '';

/** The server only knows Android and iOS, so a browser reports itself as Android. */
export const osName: string = 'android';
export const osVersion = 'web';
export const deviceName = 'Browser';
export const deviceModel = deviceName;

async function findId() {
  const known = await getStorage(KEY);
  if (known) return known;
  const made = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
  await saveToStorage(KEY, made);
  return made;
}

let id: Promise<string> | undefined;
/** Browsers have no device id, so the first call makes up a random one and stores it. */
export const getDeviceId = () => (id ??= findId());

export async function getFreeDisk() {
  const { quota = 0, usage = 0 } = (await navigator.storage?.estimate?.()) ?? {};
  return quota - usage;
}
