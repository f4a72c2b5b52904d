import { settings } from '#/constants/settings';
import { getStorage, saveToStorage } from '#/platform/storage';

import { logLocally } from './local-log';

/** If the app mounts again within this many milliseconds, the settings aren't loaded again. */
const FRESH = 20_000;

const KEY = 'remote-config';

type Values = Record<string, unknown>;

let values: Values = {};
let text: string | null = null;
let askedAt = 0;

function activate(next: string) {
  const parsed: unknown = JSON.parse(next);
  if (parsed === null || typeof parsed !== 'object') throw new Error('These are no settings.');
  values = parsed as Values;
  text = next;
}

async function ask() {
  const reply = await fetch(settings.REMOTE_CONFIG_URL, { credentials: 'omit' });
  if (!reply.ok) throw new Error(`The settings can't be had: ${reply.status}.`);
  return reply.text();
}

/**
 * Loads the settings that the development team has published. Resolves to true if they have changed. @public
 */
export async function refreshConfig(): Promise<boolean> {
  if (!settings.REMOTE_CONFIG_URL) {
    logLocally('remote settings', 'fetch');
    return false;
  }
  const asking = ask();
  logLocally('remote settings', 'fetch', undefined, asking);
  const next = await asking;
  askedAt = Date.now();
  if (next === text) return false;
  activate(next);
  await saveToStorage(KEY, next);
  return true;
}

/** Called when the app mounts. The stored settings are used until new ones have loaded. Never fails. */
export async function fetchConfig(): Promise<void> {
  try {
    const kept = text ?? (await getStorage(KEY));
    if (kept) activate(kept);
    if (Date.now() - askedAt > FRESH) await refreshConfig();
  } catch {
    // The previous settings stay in use.
  }
}

/** The current value of a remote setting. Undefined if none has been published. @public */
export const getRemoteValue = (key: string): unknown => values[key];
