import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  aesDecryptAsync,
  aesEncryptAsync,
  AESEncryptionKey,
  AESKeySize,
  AESSealedData,
} from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';

const KEY_NAME = 'storage-key';

/** Milliseconds between two attempts to read the key: the phone's key store may be busy for a moment. */
const PAUSE = 500;

/** Returns null if there is no key, or if three attempts to read it have failed. */
async function readKey(left = 2): Promise<string | null> {
  try {
    return await SecureStore.getItemAsync(KEY_NAME);
  } catch {
    if (left === 0) return null;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    return readKey(left - 1);
  }
}

/**
 * Returns the encryption key. It is random, made on first use, and stored in the phone's key store. On some
 * Android phones, a stored key can't be read any more. A new key then replaces it, and the learner has to
 * sign in again. If the old key stayed, they would have to do so at every start.
 */
async function loadKey(): Promise<AESEncryptionKey> {
  const known = await readKey();
  if (known) return AESEncryptionKey.import(known, 'base64');
  const key = await AESEncryptionKey.generate(AESKeySize.AES256);
  await SecureStore.setItemAsync(KEY_NAME, await key.encoded('base64'));
  return key;
}

let key: Promise<AESEncryptionKey> | undefined;
/** A failure isn't cached, so the next call tries again. */
const getKey = () =>
  (key ??= loadKey().catch((error) => {
    key = undefined;
    throw error;
  }));

/** Stores texts that only this app on this device can read. */
export const sealedStorage = {
  /**
   * Returns null if there is no text of this name, or if it was encrypted with another key. Rejects if
   * reading fails.
   */
  async read(name: string): Promise<string | null> {
    const sealed = await AsyncStorage.getItem(name);
    if (!sealed) return null;
    const own = await getKey();
    try {
      const data = AESSealedData.fromCombined(
        Uint8Array.from(atob(sealed), (char) => char.charCodeAt(0)),
      );
      const bytes = await aesDecryptAsync(data, own);
      // Before Android 10, zeros follow the text.
      const length = data.combinedSize - data.ivSize - data.tagSize;
      return new TextDecoder().decode(bytes.subarray(0, length));
    } catch {
      return null;
    }
  },

  async write(name: string, text: string): Promise<void> {
    const sealed = await aesEncryptAsync(new TextEncoder().encode(text), await getKey());
    await AsyncStorage.setItem(name, await sealed.combined('base64'));
  },
};
