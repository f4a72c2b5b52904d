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
  const [playing, setPlaying] = useState<{ rate: number; isByItself?: boolean }>();
  const stop = () => setPlaying(undefined);
  usePauseRules(stop);

  function start(next: typeof playing) {
    player.current?.seek(0);
    setPlaying(next);
  }

  function fail() {
    if (playing && !playing.isByItself) showError({});
    stop();
  }

  return {
    /** Of the voice while it plays. */
    rate: playing?.rate,
    stop,
    play: (rate = 1) => start({ rate }),
    /** Without a press: the learner isn't told when that fails. */
    playByItself: () => start({ rate: 1, isByItself: true }),
    player: !!uri && (
      <MediaPlayer
        audioOnly
        ref={player}
        source={{ uri }}
        paused={!playing}
        rate={playing?.rate}
        onEnd={stop}
        onPlaybackRefused={stop}
        onError={fail}
      />
    ),
  };
}
