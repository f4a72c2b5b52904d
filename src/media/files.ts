import { documents } from '#/platform/files/documents';
import { updateJobIdDownload } from '#/store/flags';
import { downloadFileAudio } from '#/store/media-version';
import { store } from '#/store/store';
import { isLargeMedia, soundFileName, videoFileName } from '#/utils/file-names';

import { download, findDownload, removeFile, type DownloadOptions } from './download';

/** Pictures and videos that have lain this long (ms) make room for new ones: ten days. */
const OLD = 864_000_000;

/** Makes room before a new download. Never fails. */
export async function removeOldFiles(): Promise<void> {
  try {
    const old = (await documents.list()).filter(
      ({ name, created }) => isLargeMedia(name) && Date.now() - created > OLD,
    );
    await Promise.all(old.map(({ name }) => removeFile(name)));
  } catch {
    // The next download tries again.
  }
}

/**
 * Loads a video and gives its place on the device; a video that is there already costs nothing.
 * Its job id goes into the store, so that the screen that shows the download can stop it. Rejects
 * when the video can't be had.
 */
export async function loadVideo(
  address: string,
  options: Pick<DownloadOptions, 'onProgress'> = {},
): Promise<string> {
  const name = videoFileName(address);
  const place = await findDownload(address, name);
  if (place) return place;
  await removeOldFiles();
  return download(address, name, {
    ...options,
    onStart: (jobId) => store.dispatch(updateJobIdDownload({ data: { jobId } })),
  });
}

/** What a player can play of a video: the copy on the device, or else the address itself. */
export async function downloadVideo(address: string): Promise<string> {
  // An address without a file name is the caller's mistake, and no matter of the connection.
  videoFileName(address);
  return loadVideo(address).catch(() => address);
}

/** Removes the copy of a video. Never fails. */
export async function deleteFileFromLink(address: string): Promise<void> {
  try {
    await removeFile(videoFileName(address));
  } catch {
    // There is no such copy.
  }
}

/**
 * Loads the sounds that lessons share, one after the other. The version is kept only when all of
 * them have come: until then the next lesson list starts over. Never fails.
 */
export async function downloadAudioFromURLs(
  addresses: readonly string[],
  version: number | string,
): Promise<void> {
  try {
    for (const address of addresses) {
      await download(address, soundFileName(address), { isRenewed: true });
    }
    store.dispatch(downloadFileAudio(version));
  } catch {
    // Sounds that have not come play from the net.
  }
}

/** What a player can play of a sound: the shared copy on the device, or else the address itself. */
export async function getLink<Address extends string | null | undefined>(
  address: Address,
): Promise<Address | string> {
  if (!address) return address;
  const place = await findDownload(address, soundFileName(address)).catch(() => undefined);
  return place ?? address;
}
