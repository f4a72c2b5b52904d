import { downloadAudioFromURLs } from '#/media/files';
import type { LearningPathResult } from '#/store/app-requests/onboarding';
import { store } from '#/store/store';

/**
 * Loads the sounds that the lessons share, unless the device has this version of them. Nobody waits
 * for it, and when it fails the next reply brings it again.
 */
export function loadCommonMedia(result?: LearningPathResult) {
  const { url, version } = result?.common_media_url ?? {};
  if (!url || version === undefined || version === store.getState().user.cacheVersion) return;
  void downloadAudioFromURLs(url, version);
}
