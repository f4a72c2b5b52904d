import { useEffect, useEffectEvent } from 'react';

import { loadSoundAhead } from '#/platform/playback/sound-ahead';

import { useVoices } from './use-voices';

/** Plays a clip from the network, at a press or by itself, each time from its start. Unmounting stops it. */
export function useClip(uri?: string) {
  const { play, playByItself, stop } = useVoices();

  const dropClip = useEffectEvent(stop);
  useEffect(() => () => dropClip(), [uri]);
  // On a slow connection, the step could otherwise end before the clip is heard.
  useEffect(() => (uri ? loadSoundAhead(uri) : undefined), [uri]);

  return { play: () => play(uri), playByItself: () => playByItself(uri) };
}
