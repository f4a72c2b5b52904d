import { STORAGE } from '#/constants/interface';
import { download, removeFile } from '#/media/download';
import { getStorage, saveToStorage } from '#/platform/storage';
import { copyFileName } from '#/utils/file-names';

import type { DubVideo } from './records';

/** So many films stay on the device. */
const KEPT = 5;

/** The names of its two files. Their places change between runs. */
interface KeptFilm {
  videoPath: string;
  videoBackgroundPath?: string;
}

async function readKept(): Promise<KeptFilm[]> {
  try {
    const kept: unknown = JSON.parse((await getStorage(STORAGE.videoLearningPath)) ?? '[]');
    return Array.isArray(kept) ? kept : [];
  } catch {
    return [];
  }
}

/** Where files lie that a player could not play. */
const doubted = new Set<string>();

/** A player fails on this file: the next lesson loads it anew. */
export const doubtFile = (uri: string) => doubted.add(uri);

async function loadFile(address: string, name: string) {
  const uri = await download(address, name);
  return doubted.delete(uri) ? download(address, name, { isRenewed: true }) : uri;
}

/**
 * Loads a film and its twin without voices, and gives their places on the device. `onClip` hears of the
 * film as soon as it is there. A full cache first gives up the film that came before all others.
 * Where there is no twin, its place is empty.
 */
export async function cacheVideo(
  { link, link_background }: DubVideo,
  onClip?: (uri: string) => void,
) {
  const kept = await readKept();
  const oldest = kept.length >= KEPT ? kept.shift() : undefined;
  if (oldest) await Promise.all(Object.values(oldest).map(removeFile));

  const film: KeptFilm = {
    videoPath: copyFileName(link),
    videoBackgroundPath: link_background ? copyFileName(link_background) : undefined,
  };
  const uri = await loadFile(link, film.videoPath);
  onClip?.(uri);
  const backgroundUri = link_background
    ? await download(link_background, copyFileName(link_background))
    : '';
  if (!kept.some(({ videoPath }) => videoPath === film.videoPath)) {
    await saveToStorage(STORAGE.videoLearningPath, JSON.stringify([...kept, film]));
  }
  return { uri, backgroundUri };
}
