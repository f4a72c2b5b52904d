import { useEffect, useRef } from 'react';

import { VOLUME } from '#/constants/media';
import { usePauseRules } from '#/media/players/pause-rules';
import { playSound, type PlayingSound } from '#/platform/sound';

/** Plays the model recording or the learner's own, never both, and nothing once the step is left. */
export function useVoices() {
  const playing = useRef<PlayingSound>(undefined);
  const stop = () => playing.current?.stop();

  const isHeld = usePauseRules(stop);
  useEffect(() => () => playing.current?.stop(), []);

  return {
    stop,
    /** `onEnd` follows a voice that has ended or can't be played, not one that was cut off. */
    play(uri?: string, onEnd?: () => void) {
      stop();
      // A score may come while a window lies over the step.
      if (isHeld) return;
      if (uri) playing.current = playSound({ uri }, { volume: VOLUME, onEnd });
      else onEnd?.();
    },
  };
}

export type Voices = ReturnType<typeof useVoices>;
