import { trackingError } from '#/services/tracking';

import { DownloadStopped } from '../download';
import { loadVideo } from '../files';

/** Milliseconds between two steps of the loading screen's bar, however often news of the download comes. */
const STEP = 250;

/**
 * What a player can play of a video: its copy on the device, or the address itself when it can't be
 * copied. Nothing when somebody has stopped the download.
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
