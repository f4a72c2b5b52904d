import type { Call } from './call';

/** Whose request it is decides how the server is reached: a phone has another name for it. */
export type Asker = Pick<Call, 'headers' | 'learner'>;

export const mediaAddress = ({ headers }: Asker, path: string) =>
  `http://${headers.host}/media/${path}`;

/** A picture of the course. */
export const pictureOf = (asker: Asker, name: string) =>
  mediaAddress(asker, `pictures/${name}.png`);

/** A picture is kept by its path: the server's own address may change. */
export const pictureAddress = ({ headers }: Asker, path?: string) =>
  path?.startsWith('/') ? `http://${headers.host}${path}` : path;
