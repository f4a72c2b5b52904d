import { useEffect, useEffectEvent, useState } from 'react';

import type { DubVideo } from '#/features/films/videos/records';
import { cacheVideo } from '#/features/films/videos/video-cache';

/**
 * Loads a film and its version without voices. Returns the location of each as soon as it is on the device.
 */
export function useFilm(video: DubVideo) {
  const [uri, setUri] = useState<string>();
  const [backgroundUri, setBackgroundUri] = useState<string>();

  const load = useEffectEvent(() =>
    cacheVideo(video, setUri).then(
      (film) => setBackgroundUri(film.backgroundUri),
      // After a failed download, the player streams the film. If that fails, too, the player shows an error.
      () => setUri((loaded) => loaded ?? video.link),
    ),
  );
  useEffect(() => void load(), []);

  return { uri, backgroundUri };
}
