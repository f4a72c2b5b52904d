/**
 * The texts that the browser has refused to store, because it blocks site data or has no space left. They
 * last until the page closes.
 */
const unstored = new Map<string, string>();

/** Reads a text. Null if there is none under this key, or if the browser blocks site data. */
export async function getStorage(key: string): Promise<string | null> {
  const text = unstored.get(key);
  if (text !== undefined) return text;
  try {
    return localStorage.getItem(key);
  } catch {
    return null;
  }
}

/** Stores a text. Unlike on phones, this never rejects. */
export async function setStorage(key: string, text: string): Promise<void> {
  try {
    localStorage.setItem(key, text);
    unstored.delete(key);
  } catch {
    unstored.set(key, text);
  }
}

/** Stores the value's text form, or removes the key when there is no value. Never fails. */
export async function saveToStorage(key: string, value?: unknown): Promise<void> {
  if (value !== undefined && value !== null) return setStorage(key, String(value));
  unstored.delete(key);
  try {
    localStorage.removeItem(key);
  } catch {
    // A browser that blocks site data has nothing to remove.
  }
}
