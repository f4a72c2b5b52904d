import { useEffect, useRef } from 'react';

import { VOLUME } from '#/constants/media';
import { usePauseRules } from '#/media/players/pause-rules';
import { playSound, type PlayingSound } from '#/platform/sound';

/** Plays the model recording or the learner's own, never both, and nothing once the step is left. */
export function useVoices() {
  const playing = useRef<PlayingSound>(undefined);
  const stop = () => playing.current?.stop();

  usePauseRules(stop);
  useEffect(() => () => playing.current?.stop(), []);

  return {
    stop,
    play(uri?: string) {
      stop();
      if (uri) playing.current = playSound({ uri }, { volume: VOLUME });
    },
  };
}

export type Voices = ReturnType<typeof useVoices>;
