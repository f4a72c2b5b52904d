import { useEffect, useEffectEvent, useState } from 'react';

import type { DubVideo } from '#/features/films/videos/records';
import { cacheVideo } from '#/features/films/videos/video-cache';

/** A film and its twin without voices, each once it is there. */
export function useFilm(video: DubVideo) {
  const [uri, setUri] = useState<string>();
  const [backgroundUri, setBackgroundUri] = useState<string>();

  const load = useEffectEvent(() =>
    cacheVideo(video, setUri).then(
      (film) => setBackgroundUri(film.backgroundUri),
      // The player tries it from the net, and tells when that fails too.
      () => setUri((loaded) => loaded ?? video.link),
    ),
  );
  useEffect(() => void load(), []);

  return { uri, backgroundUri };
}
