const DATABASE = 'lumora';
const STORE = 'sealed';
const KEY_NAME = 'key';

/**
 * Whether this page can't store anything sealed. Some browsers block site data, and then refuse even to read
 * `localStorage`. Pages without HTTPS can't encrypt.
 */
function isBlocked() {
  try {
    localStorage.getItem(KEY_NAME);
    return !(indexedDB && crypto.subtle);
  } catch {
    return true;
  }
}

/** The texts of a page that can't store them. They last until it closes. */
const unstored = new Map<string, string>();

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

let database: Promise<IDBDatabase> | undefined;

function forgetDatabase() {
  database = undefined;
}

async function openDatabase() {
  const request = indexedDB.open(DATABASE, 1);
  request.onupgradeneeded = () => request.result.createObjectStore(STORE);
  const opened = await settled(request);
  opened.onclose = forgetDatabase;
  return opened;
}

async function attempt<T>(
  mode: IDBTransactionMode,
  run: (entries: IDBObjectStore) => IDBRequest<T>,
) {
  database ??= openDatabase();
  return settled(run((await database).transaction(STORE, mode).objectStore(STORE)));
}

/**
 * Runs a request, and if it fails, opens the database again and retries. Browsers close the database of a
 * page that has been in the background for long.
 */
function access<T>(mode: IDBTransactionMode, run: (entries: IDBObjectStore) => IDBRequest<T>) {
  return attempt(mode, run).catch(() => {
    forgetDatabase();
    return attempt(mode, run);
  });
}

const get = <T>(name: string) =>
  access('readonly', (entries) => entries.get(name) as IDBRequest<T | undefined>);
const put = (name: string, value: unknown) =>
  access('readwrite', (entries) => entries.put(value, name));

/** Returns the encryption key. It is random, and the page can use it but not read it. */
async function loadKey(): Promise<CryptoKey> {
  const known = await get<CryptoKey>(KEY_NAME);
  if (known) return known;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // If another tab has stored a key first, `add` fails, and that tab's key is used.
  await access('readwrite', (entries) => entries.add(made, KEY_NAME)).catch(() => {});
  return (await get<CryptoKey>(KEY_NAME)) ?? made;
}

let key: Promise<CryptoKey> | undefined;
/** A failure isn't cached, so the next call tries again. */
const getKey = () =>
  (key ??= loadKey().catch((error) => {
    key = undefined;
    throw error;
  }));

interface Sealed {
  iv: Uint8Array<ArrayBuffer>;
  bytes: ArrayBuffer;
}

/** Stores texts that only this browser can read. */
export const sealedStorage = {
  /**
   * Returns null if there is no text of this name, or if it was encrypted with another key. Rejects if
   * reading fails.
   */
  async read(name: string): Promise<string | null> {
    if (isBlocked()) return unstored.get(name) ?? null;
    const sealed = await get<Sealed>(name);
    if (!sealed) return null;
    const { iv, bytes } = sealed;
    const own = await getKey();
    try {
      const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, own, bytes);
      return new TextDecoder().decode(text);
    } catch {
      return null;
    }
  },

  async write(name: string, text: string): Promise<void> {
    if (isBlocked()) {
      unstored.set(name, text);
      return;
    }
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = new TextEncoder().encode(text);
    const bytes = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getKey(), data);
    await put(name, { iv, bytes } satisfies Sealed);
  },
};
