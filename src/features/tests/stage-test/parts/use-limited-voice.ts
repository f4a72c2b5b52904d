import { useRef } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { useModelVoice } from '#/media/use-model-voice';

import type { PlayLimitOfQuestion } from './use-play-limit';

/** A question's recording: each press that its limit allows plays the whole of it. */
export function useLimitedVoice(uri: string | null | undefined, limit: PlayLimitOfQuestion) {
  /** At this rate; a second press may come before the first one has been drawn. */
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
    /** Of the voice while it plays. */
    rate,
    /** Has to be drawn. */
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
