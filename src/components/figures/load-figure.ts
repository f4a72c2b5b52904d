import { transmit } from '#/services/http/transport';

import type { FigureFile } from './figure-file';

/**
 * Whether the figure is drawn in strips of pictures. Only such figures have JSON files. The address may end
 * in a query.
 */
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

/**
 * Loads a figure's file, once for all figures that use it. The request carries no token, so the host learns
 * nothing about the learner. If it fails, the next call tries again.
 */
export function loadFigure(url: string) {
  const known = files.get(url);
  if (known) return known;
  const file = read(url);
  files.set(url, file);
  file.catch(() => files.delete(url));
  return file;
}
