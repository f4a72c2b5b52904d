/** Voices whose first request has come: by the second one they are made. */
const asked = new Set<string>();

export const lateVoice = (address: string, key: string) => `${address}?late=${key}`;

/** A backend's voices may come a little after their messages. So does one here, in each talk. */
export function isStillMade(address = '') {
  const [, key] = /[?&]late=([\w-]+)/.exec(address) ?? [];
  if (!key || asked.has(key)) return false;
  asked.add(key);
  return true;
}
