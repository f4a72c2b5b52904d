import { useEffect, useEffectEvent } from 'react';

import { useVoices } from './use-voices';

/**
 * Plays a clip from the net, each time from its start: at a press, or by itself. It ends with the
 * widget.
 */
export function useClip(uri?: string) {
  const { play, playByItself, stop } = useVoices();

  const dropClip = useEffectEvent(stop);
  useEffect(() => () => dropClip(), [uri]);

  return { play: () => play(uri), playByItself: () => playByItself(uri) };
}
