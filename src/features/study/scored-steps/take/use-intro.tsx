import { useState } from 'react';

import type { Address } from '#/media/players/audio-sequence';
import { GlobalAudioSequencePlayer } from '#/media/players/GlobalAudioSequencePlayer';
import { usePauseRules } from '#/media/players/pause-rules';

/** What a step or a card says first, once `player` is drawn. Cut off, it never comes back. */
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
