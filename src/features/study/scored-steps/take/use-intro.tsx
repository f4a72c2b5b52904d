import { useState } from 'react';

import type { Address } from '#/media/players/audio-sequence';
import { GlobalAudioSequencePlayer } from '#/media/players/GlobalAudioSequencePlayer';
import { usePauseRules } from '#/media/players/pause-rules';

/**
 * Plays the opening sounds of a step or card once `isDue` is true. The caller renders `player`. Once
 * stopped, the sounds don't play again.
 */
export function useIntro(sounds: Address[], isDue = true) {
  const [isOver, setOver] = useState(false);
  const isPlaying = isDue && !isOver;
  const stop = () => isDue && setOver(true);
  usePauseRules(stop);

  return {
    isPlaying,
    stop,
    player: isPlaying && <GlobalAudioSequencePlayer audioData={sounds} onEnd={stop} />,
  };
}
