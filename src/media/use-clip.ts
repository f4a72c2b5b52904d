import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';

import { VOLUME } from '#/constants/media';
import { playSound, type PlayingSound } from '#/platform/sound';
import type { RootState } from '#/store/state';

/**
 * Plays a clip from the net, each time from its start. It ends with the widget, and is silent under a
 * blocking window.
 */
export function useClip(uri?: string) {
  const playing = useRef<PlayingSound>(undefined);
  const isBlocked = useSelector(({ app }: RootState) => app.isModalShow);

  // For callers that a timer has kept from an earlier drawing.
  const isSilent = useRef(isBlocked);
  useEffect(() => {
    isSilent.current = isBlocked;
    if (isBlocked) playing.current?.stop();
  }, [isBlocked]);
  useEffect(() => () => playing.current?.stop(), [uri]);

  return () => {
    playing.current?.stop();
    if (uri && !isSilent.current) playing.current = playSound({ uri }, { volume: VOLUME });
  };
}
