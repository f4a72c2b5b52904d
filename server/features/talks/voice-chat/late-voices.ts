/** The voices that have been requested once. They are ready for the second request. */
const asked = new Set<string>();

export const lateVoice = (address: string, key: string) => `${address}?late=${key}`;

/**
 * Whether a voice isn't ready yet. The backend's voices may be ready a little after their messages, so some
 * voices here are missing at the first request.
 */
export function isStillMade(address = '') {
  const [, key] = /[?&]late=([\w-]+)/.exec(address) ?? [];
  if (!key || asked.has(key)) return false;
  asked.add(key);
  return true;
}
