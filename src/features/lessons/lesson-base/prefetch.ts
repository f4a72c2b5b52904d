import { Image } from 'expo-image';
import { useEffect } from 'react';

import { isVideo } from '#/utils/file-names';

/** The first moments of a step belong to its own pictures and sounds (ms). */
export const HEAD_START = 600;

/** Fetches the pictures of the step to come, so that it shows them in its first frame. */
export function usePrefetch(pictures: (string | undefined)[]) {
  // As one text, which stays the same for as long as the pictures do.
  const addresses = pictures.filter((address) => address && !isVideo(address)).join('\n');

  useEffect(() => {
    if (!addresses) return undefined;
    // A picture that can't be had now is asked for again by its step.
    const fetchAll = () => Image.prefetch(addresses.split('\n')).catch(() => {});
    const timer = setTimeout(fetchAll, HEAD_START);
    return () => clearTimeout(timer);
  }, [addresses]);
}
