import AsyncStorage from '@react-native-async-storage/async-storage';

/** Reads a text that was stored on the device. Null if there is none under this key. */
export const getStorage = (key: string): Promise<string | null> => AsyncStorage.getItem(key);

/** Stores a text on the device. Unlike `saveToStorage`, this rejects if it fails. */
export const setStorage = (key: string, text: string): Promise<void> =>
  AsyncStorage.setItem(key, text);

/** Stores the value's text form, or removes the key when there is no value. Never fails. */
export async function saveToStorage(key: string, value?: unknown): Promise<void> {
  try {
    if (value === undefined || value === null) await AsyncStorage.removeItem(key);
    else await AsyncStorage.setItem(key, String(value));
  } catch {
    // Nothing that is stored this way is essential.
  }
}
