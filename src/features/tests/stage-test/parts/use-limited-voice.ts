import { useRef } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { useModelVoice } from '#/media/use-model-voice';

import type { PlayLimitOfQuestion } from './use-play-limit';

/**
 * Plays a question's recording, and counts the plays in `limit`. The button that calls `press` must be
 * disabled when `limit.isLocked` is true.
 */
export function useLimitedVoice(uri: string | null | undefined, limit: PlayLimitOfQuestion) {
  /** The speed of the current play. It is a ref because a second press may come before the next render. */
  const playing = useRef<number>(undefined);
  function rest(type: 'end' | 'fail') {
    playing.current = undefined;
    limit.tell(type);
  }
  const { rate, play, stop, player } = useModelVoice(uri || undefined, {
    isTracked: true,
    onEnd: () => rest('end'),
    onCut: () => rest('fail'),
    onFail: () => rest('fail'),
  });

  return {
    /** The speed of the recording while it plays, otherwise undefined. */
    rate,
    /** The audio player. It must be rendered. */
    player,
    press(asked = 1) {
      if (!uri) {
        showError({});
        return;
      }
      if (playing.current === asked) return;
      playing.current = asked;
      limit.tell('press');
      play(asked);
    },
    stop() {
      playing.current = undefined;
      stop();
    },
  };
}
