import { useEffect } from 'react';

import { prefetchImages } from '#/platform/drawing/image';
import { isVideo } from '#/utils/file-names';

/**
 * The next step is prepared this many milliseconds after a new step has appeared, so that the work doesn't
 * slow down the new one.
 */
export const HEAD_START = 600;

/** Fetches pictures in advance, so that a step can show them in its first frame. */
export function usePrefetch(pictures: (string | undefined)[]) {
  // Joined into one string, so that the effect only runs again when the pictures change.
  const addresses = pictures.filter((address) => address && !isVideo(address)).join('\n');

  useEffect(() => {
    if (!addresses) return undefined;
    const timer = setTimeout(() => void prefetchImages(addresses.split('\n')), HEAD_START);
    return () => clearTimeout(timer);
  }, [addresses]);
}
