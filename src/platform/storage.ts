import AsyncStorage from '@react-native-async-storage/async-storage';

/** The device's key-value store of texts; null for a key never written. */
export const getStorage = (key: string): Promise<string | null> => AsyncStorage.getItem(key);

/** For callers that must know of a write that failed: it rejects then. */
export const setStorage = (key: string, text: string): Promise<void> =>
  AsyncStorage.setItem(key, text);

/** Stores the value's text form, or removes the key when there is no value. Never fails. */
export async function saveToStorage(key: string, value?: unknown): Promise<void> {
  try {
    if (value === undefined || value === null) await AsyncStorage.removeItem(key);
    else await AsyncStorage.setItem(key, String(value));
  } catch {
    // What is kept here can be done without.
  }
}
