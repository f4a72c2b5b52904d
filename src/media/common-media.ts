import { store } from '#/store/store';

import { downloadAudioFromURLs } from './files';

interface WithCommonMedia {
  common_media_url?: { url?: string[]; version?: number | string };
}

/**
 * Loads the sounds that the lessons share, unless the device has this version of them. Nobody waits
 * for it, and when it fails the next reply brings it again.
 */
export function loadCommonMedia(reply?: WithCommonMedia) {
  const { url, version } = reply?.common_media_url ?? {};
  if (!url || version === undefined || version === store.getState().user.cacheVersion) return;
  void downloadAudioFromURLs(url, version);
}
