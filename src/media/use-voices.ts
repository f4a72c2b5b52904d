import { useEffect, useRef } from 'react';

import { VOLUME } from '#/constants/media';
import { playSound, type PlayingSound } from '#/platform/playback/sound';

import { tellUnheard } from './tell-unheard';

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

  function start(uri: string | undefined, onEnd: (hasFailed: boolean) => void) {
    stop();
    if (isSilent.current) return;
    if (uri) playing.current = playSound({ uri }, { volume: VOLUME, onEnd });
    else onEnd(true);
  }

  // `onEnd` follows a voice that has ended or can't be played, not one that was cut off.
  return {
    stop,
    /** At a press: the learner is told when it can't be played. */
    play: (uri?: string, onEnd?: () => void) =>
      start(uri, (hasFailed) => {
        tellUnheard(hasFailed);
        onEnd?.();
      }),
    playByItself: (uri?: string, onEnd?: () => void) => start(uri, () => onEnd?.()),
  };
}

export type Voices = ReturnType<typeof useVoices>;
