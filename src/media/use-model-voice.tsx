import { useRef, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { usePauseRules } from '#/media/players/pause-rules';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';

/**
 * The voice that the learner imitates, played at a press. `player` has to be drawn. A voice whose
 * address comes after the press begins when that is there.
 */
export function useModelVoice(uri?: string) {
  const player = useRef<MediaPlayerHandle>(null);
  const [rate, setRate] = useState<number>();
  const isPlaying = rate !== undefined;
  const stop = () => setRate(undefined);
  usePauseRules(stop);

  function fail() {
    if (isPlaying) showError({});
    stop();
  }

  return {
    /** Of the voice while it plays. */
    rate,
    stop,
    play(speed = 1) {
      player.current?.seek(0);
      setRate(speed);
    },
    player: !!uri && (
      <MediaPlayer
        audioOnly
        ref={player}
        source={{ uri }}
        paused={!isPlaying}
        rate={rate}
        onEnd={stop}
        onPlaybackRefused={stop}
        onError={fail}
      />
    ),
  };
}
