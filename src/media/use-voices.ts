import { useEffect, useRef } from 'react';

import { VOLUME } from '#/constants/media';
import { playSound, type PlayingSound } from '#/platform/playback/sound';

/** Plays recordings one at a time, none while it is held, and none once its component has gone. */
export function useVoices(isHeld: boolean) {
  const playing = useRef<PlayingSound>(undefined);
  const stop = () => playing.current?.stop();

  // For callers that a timer or a request has kept from an earlier drawing.
  const isSilent = useRef(isHeld);
  useEffect(() => {
    isSilent.current = isHeld;
    return () => playing.current?.stop();
  }, [isHeld]);

  return {
    stop,
    /** `onEnd` follows a voice that has ended or can't be played, not one that was cut off. */
    play(uri?: string, onEnd?: () => void) {
      stop();
      if (isSilent.current) return;
      if (uri) playing.current = playSound({ uri }, { volume: VOLUME, onEnd });
      else onEnd?.();
    },
  };
}

export type Voices = ReturnType<typeof useVoices>;
