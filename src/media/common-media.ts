import { store } from '#/store/store';

import { downloadAudioFromURLs } from './files';

interface WithCommonMedia {
  common_media_url?: { url?: string[]; version?: number | string };
}

/**
 * Downloads the sounds that lessons share, in the background, unless the device already has the version that
 * the reply names. If that fails, the next reply that names these sounds starts the download again.
 */
export function loadCommonMedia(reply?: WithCommonMedia) {
  const { url, version } = reply?.common_media_url ?? {};
  if (!url || version === undefined || version === store.getState().user.cacheVersion) return;
  void downloadAudioFromURLs(url, version);
}
