import { settings } from '#/constants/settings';
import { getStorage, saveToStorage } from '#/platform/storage';

import { logLocally } from './local-log';

/** Values younger than this (ms) are not asked for again at a start. */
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

/** Takes over the settings that the app's makers have published; tells whether they are new. */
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

/** At a start: the settings of the last run hold until the new ones have come. Never fails. */
export async function fetchConfig(): Promise<void> {
  try {
    const kept = text ?? (await getStorage(KEY));
    if (kept) activate(kept);
    if (Date.now() - askedAt > FRESH) await refreshConfig();
  } catch {
    // What was there before stays.
  }
}

/** The current value of a setting; absent where the makers have not published one. */
export const getRemoteValue = (key: string): unknown => values[key];
