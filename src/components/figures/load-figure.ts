import { transmit } from '#/services/http/transport';

import type { FigureFile } from './figure-file';

/** Our own kind. Some addresses have a key behind the "?". */
export const isDrawnInStrips = (url: string) => /^[^?#]*\.json($|[?#])/.test(url);

const TIMEOUT = 15000;

const files = new Map<string, Promise<FigureFile>>();

async function read(url: string) {
  const { data, problem } = await transmit({ method: 'GET', url, headers: {}, timeout: TIMEOUT });
  if (problem || !Object.keys((data as FigureFile | null)?.artboards ?? {}).length) {
    throw new Error(`No figure at ${url}`);
  }
  return data as FigureFile;
}

/** A figure's file. Its host learns nothing of the learner. One that has failed is asked for again. */
export function loadFigure(url: string) {
  const known = files.get(url);
  if (known) return known;
  const file = read(url);
  files.set(url, file);
  file.catch(() => files.delete(url));
  return file;
}
