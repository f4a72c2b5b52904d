import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '#/store/state';

import { useVoices } from './use-voices';

/**
 * Plays a clip from the net, each time from its start. It ends with the widget, and is silent under a
 * blocking window.
 */
export function useClip(uri?: string) {
  const { play, stop } = useVoices(useSelector(({ app }: RootState) => app.isModalShow));

  const dropClip = useEffectEvent(stop);
  useEffect(() => () => dropClip(), [uri]);

  return () => play(uri);
}
