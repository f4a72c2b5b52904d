import Constants from 'expo-constants';

const KEY = 'device-id';

export const appVersion = Constants.expoConfig?.version ?? '';

/** The server only knows Android and iOS, so a browser reports itself as Android. */
export const osName: string = 'android';
export const osVersion = 'web';
export const deviceName = 'Browser';
export const deviceModel = deviceName;

/** Browsers have no device id, so the first call makes up a random one and stores it. */
export async function getDeviceId(): Promise<string> {
  const known = localStorage.getItem(KEY);
  if (known) return known;
  const id = Array.from(crypto.getRandomValues(new Uint8Array(8)), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
  localStorage.setItem(KEY, id);
  return id;
}

export async function getFreeDisk() {
  const { quota = 0, usage = 0 } = (await navigator.storage?.estimate?.()) ?? {};
  return quota - usage;
}
