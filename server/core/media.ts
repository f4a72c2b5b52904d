import type { Call } from './call';

/**
 * The request that is being answered. Media addresses in the reply use its host, because a phone reaches the
 * server by another name than this machine does.
 */
export type Asker = Pick<Call, 'headers' | 'learner'>;

export const mediaAddress = ({ headers }: Asker, path: string) =>
  `http://${headers.host}/media/${path}`;

/** The address of one of the course's pictures. */
export const pictureOf = (asker: Asker, name: string) =>
  mediaAddress(asker, `pictures/${name}.png`);

/**
 * The full address of a stored file, such as an avatar or a recording. Only its path is stored, because the
 * server's own address may change.
 */
export const pictureAddress = ({ headers }: Asker, path?: string) =>
  path?.startsWith('/') ? `http://${headers.host}${path}` : path;
