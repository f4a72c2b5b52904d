import Constants from 'expo-constants';

const KEY = 'device-id';

export const appVersion = Constants.expoConfig?.version ?? '';

/** The server knows two kinds of phones; the browser stands in for an Android one. */
export const osName: string = 'android';
export const osVersion = 'web';
export const deviceName = 'Browser';
export const deviceModel = deviceName;

/** A browser has no id of its own: the first start makes one up, and it is kept. */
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
