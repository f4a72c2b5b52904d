import { trackingError } from '#/services/tracking';

import { DownloadStopped } from '../download';
import { loadVideo } from '../files';

/** The shortest time between two updates of the progress bar, in milliseconds. */
const STEP = 250;

/**
 * Returns what a player can play: the video's copy on the device, or its address if it can't be downloaded.
 * Returns undefined if the download was stopped.
 */
export async function fetchVideo(address: string, onProgress: (share: number) => void) {
  let toldAt = Date.now();
  try {
    return await loadVideo(address, {
      onProgress(share) {
        if (share < 1 && Date.now() - toldAt < STEP) return;
        toldAt = Date.now();
        onProgress(share);
      },
    });
  } catch (error) {
    if (error instanceof DownloadStopped) return undefined;
    trackingError({ error_type: 'video_loading_fail', widget_name: address });
    return address;
  }
}
