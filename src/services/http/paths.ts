import { GlobalVariable } from '../global-variable';

/** For the few paths that lie under the server's address, and don't follow the token by themselves. */
export const learnPath = (path: string) =>
  `learnext/api/v1/${GlobalVariable.accessToken ? '' : 'kivo-open/'}${path}`;

/** An id comes from the server or from a link: it is one segment, whatever it holds. */
export function under(path: string, id: number | string) {
  const segment = encodeURIComponent(id);
  if (/^\.{0,2}$/.test(segment)) throw new Error(`"${segment}" names nothing under ${path}.`);
  return `${path}/${segment}`;
}
