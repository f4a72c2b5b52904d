import { GlobalVariable } from '../global-variable';

/**
 * The full path of an endpoint under `learnext`, where guests have other endpoints than learners. Use it
 * with the functions of `api` that don't choose between the two themselves.
 */
export const learnPath = (path: string) =>
  `learnext/api/v1/${GlobalVariable.accessToken ? '' : 'kivo-open/'}${path}`;

/**
 * Appends an id to a path. The id may contain any character, because it comes from the server or from a
 * link, so it is encoded as one segment. Throws if it is empty, "." or "..".
 */
export function under(path: string, id: number | string) {
  const segment = encodeURIComponent(id);
  if (/^\.{0,2}$/.test(segment)) throw new Error(`"${segment}" names nothing under ${path}.`);
  return `${path}/${segment}`;
}
