import { useEffect, useEffectEvent } from 'react';

import { useSelector } from '#/store/selectors';

import { useVoices } from './use-voices';

/**
 * Plays a clip from the net, each time from its start: at a press, or by itself. It ends with the
 * widget, and is silent under a blocking window.
 */
export function useClip(uri?: string) {
  const { play, playByItself, stop } = useVoices(useSelector(({ app }) => app.isModalShow));

  const dropClip = useEffectEvent(stop);
  useEffect(() => () => dropClip(), [uri]);

  return { play: () => play(uri), playByItself: () => playByItself(uri) };
}
