import { useEffect, useRef } from 'react';

import { VOLUME } from '#/constants/media';
import { playSound, type PlayingSound } from '#/platform/sound';

/** Plays a clip from the net, each time from its start. It ends with the widget. */
export function useClip(uri?: string) {
  const playing = useRef<PlayingSound>(undefined);
  useEffect(() => () => playing.current?.stop(), [uri]);
  return () => {
    playing.current?.stop();
    if (uri) playing.current = playSound({ uri }, { volume: VOLUME });
  };
}
