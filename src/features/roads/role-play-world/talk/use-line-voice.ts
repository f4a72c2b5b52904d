import { useEffect, useEffectEvent, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { isSafeAddress } from '#/services/safe-address';

import { useMiniGame } from '../mini-game';

/**
 * Plays a line's voice when the line appears, and returns whether the voice is playing. `turn` identifies
 * the line.
 */
export function useLineVoice(turn: string, audio = '') {
  const { audioRef } = useMiniGame();
  const beginsAtOnce = isSafeAddress(audio);
  /** Whether a line's voice is playing, and that line's `turn`. Ignored once another line is shown. */
  const [latest, setLatest] = useState({ turn: '', isTalking: false });
  const note = (isTalking: boolean) => setLatest({ turn, isTalking });

  const play = (wasAsked = false) =>
    audioRef.current?.handlePlay(audio, (hasFailed) => {
      note(false);
      if (hasFailed && wasAsked) showError({ title: 'Chưa phát được câu này, bạn thử lại nhé!' });
    });
  const begin = useEffectEvent(() => {
    if (beginsAtOnce) play();
  });
  const pause = useEffectEvent(() => audioRef.current?.handlePause());
  useEffect(() => {
    begin();
    return () => pause();
  }, [turn]);

  return {
    isTalking: latest.turn === turn ? latest.isTalking : beginsAtOnce,
    say() {
      note(true);
      play(true);
    },
    stop() {
      note(false);
      audioRef.current?.handlePause();
    },
  };
}
