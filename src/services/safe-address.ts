import { settings } from '#/constants/settings';

const parse = (address: string) => {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
};

/** Whether it leads to the net, encrypted. Only a local server, which the build names, may do without. */
export function isSafeAddress(address: string) {
  const url = parse(address);
  if (url?.protocol === 'https:') return true;
  return url?.protocol === 'http:' && url.origin === parse(settings.API_URL)?.origin;
}
