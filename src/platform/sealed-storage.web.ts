const DATABASE = 'lumora';
const STORE = 'sealed';
const KEY_NAME = 'key';

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

let database: Promise<IDBDatabase> | undefined;

function openDatabase() {
  const request = indexedDB.open(DATABASE, 1);
  request.onupgradeneeded = () => request.result.createObjectStore(STORE);
  return settled(request);
}

async function entries(mode: IDBTransactionMode) {
  database ??= openDatabase();
  return (await database).transaction(STORE, mode).objectStore(STORE);
}

/** The key is random and can be used, but not read, by the page that made it. */
async function loadKey(): Promise<CryptoKey> {
  const known = await settled<CryptoKey | undefined>((await entries('readonly')).get(KEY_NAME));
  if (known) return known;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  await settled((await entries('readwrite')).put(made, KEY_NAME));
  return made;
}

let key: Promise<CryptoKey> | undefined;
const getKey = () => (key ??= loadKey());

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  bytes: ArrayBuffer;
}

/** Texts that only this browser can read back. */
export const sealedStorage = {
  async read(name: string): Promise<string | null> {
    try {
      const sealed = await settled<Sealed | undefined>((await entries('readonly')).get(name));
      if (!sealed) return null;
      const { iv, bytes } = sealed;
      const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, await getKey(), bytes);
      return new TextDecoder().decode(text);
    } catch {
      return null;
    }
  },

  async write(name: string, text: string): Promise<void> {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = new TextEncoder().encode(text);
    const bytes = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getKey(), data);
    await settled((await entries('readwrite')).put({ iv, bytes } satisfies Sealed, name));
  },
};
