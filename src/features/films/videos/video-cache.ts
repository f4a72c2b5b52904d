import { STORAGE } from '#/constants/interface';
import { download, removeFile } from '#/media/download';
import { getStorage, saveToStorage } from '#/platform/storage';
import { copyFileName } from '#/utils/file-names';

import type { DubVideo } from './records';

/** How many films stay on the device. */
const KEPT = 5;

/**
 * The file names of a film and of its version without voices. The folder isn't stored, because its path can
 * change between starts of the app.
 */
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

/** The locations of files that a player has failed to play. */
const doubted = new Set<string>();

/**
 * Marks a film that a player has failed to play, so that it is downloaded again when it is next opened. This
 * has no effect on versions without voices.
 */
export const doubtFile = (uri: string) => doubted.add(uri);

async function loadFile(address: string, name: string) {
  const uri = await download(address, name);
  return doubted.delete(uri) ? download(address, name, { isRenewed: true }) : uri;
}

/**
 * Downloads a film and its version without voices, and returns their locations on the device. `onClip` is
 * called as soon as the film itself is there. If the cache is full, the oldest film is deleted first.
 * `backgroundUri` is empty if there is no version without voices.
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
