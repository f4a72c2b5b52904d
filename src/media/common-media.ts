import { store } from '#/store/store';

import { downloadAudioFromURLs } from './files';

interface WithCommonMedia {
  common_media_url?: { url?: string[]; version?: number | string };
}

/**
 * Downloads, in the background, the sounds that lessons share, unless the device has this version of them.
 * If that fails, the next reply starts it again.
 */
export function loadCommonMedia(reply?: WithCommonMedia) {
  const { url, version } = reply?.common_media_url ?? {};
  if (!url || version === undefined || version === store.getState().user.cacheVersion) return;
  void downloadAudioFromURLs(url, version);
}
