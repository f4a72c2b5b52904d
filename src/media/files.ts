import { documents } from '#/platform/files/documents';
import { updateJobIdDownload } from '#/store/flags';
import { downloadFileAudio } from '#/store/media-version';
import { store } from '#/store/store';
import { isKeptBriefly, soundFileName, videoFileName } from '#/utils/file-names';

import { download, findDownload, removeFile, type DownloadOptions } from './download';

/** How long most files are kept before they make room for new ones: ten days, in milliseconds. */
const OLD = 864_000_000;

/** Deletes old files to make room for a new download. Never fails. */
export async function removeOldFiles(): Promise<void> {
  try {
    const old = (await documents.list()).filter(
      ({ name, created }) => isKeptBriefly(name) && Date.now() - created > OLD,
    );
    await Promise.all(old.map(({ name }) => removeFile(name)));
  } catch {
    // The next download tries again.
  }
}

/**
 * Downloads a video, unless the device has it already, and returns its location there. The job id of the
 * download goes into the store, so that the screen that shows the download can stop it. Rejects if the video
 * can't be downloaded.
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

/**
 * Returns what a player can play: the video's copy on the device, or the address itself if it can't be
 * downloaded.
 */
export async function downloadVideo(address: string): Promise<string> {
  // Throws if the address contains no file name. This is outside the `catch` below, because it is the
  // caller's mistake and not a network error.
  videoFileName(address);
  return loadVideo(address).catch(() => address);
}

/** Deletes the copy of a video. Never fails. */
export async function deleteFileFromLink(address: string): Promise<void> {
  try {
    await removeFile(videoFileName(address));
  } catch {
    // The address contains no file name, so there is no copy.
  }
}

/**
 * Downloads the sounds that lessons share, one after another. The version is stored only when all of them
 * have arrived. Until then, every call of `loadCommonMedia` starts over. Never fails.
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
    // Sounds that haven't arrived play from the network.
  }
}

/**
 * Returns what a player can play: the sound's copy on the device, or the address itself if there is none.
 */
export async function getLink<Address extends string | null | undefined>(
  address: Address,
): Promise<Address | string> {
  if (!address) return address;
  const place = await findDownload(address, soundFileName(address)).catch(() => undefined);
  return place ?? address;
}
