import { settings } from '#/constants/settings';

const parse = (address: string) => {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
};

/**
 * Whether an address leads to the web over an encrypted connection. Only the app's own server may do without
 * encryption, for local development.
 */
export function isSafeAddress(address: string) {
  const url = parse(address);
  if (url?.protocol === 'https:') return true;
  return url?.protocol === 'http:' && url.origin === parse(settings.API_URL)?.origin;
}
