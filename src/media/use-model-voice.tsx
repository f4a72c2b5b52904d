import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { useTimers } from '#/hooks/timers';
import { usePauseRules } from '#/media/players/pause-rules';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';

interface Settings {
  /** Once set, the voice plays by itself after this many milliseconds, unless it has been played already. */
  playsAfter?: number;
  /** Reports the voice's progress and errors to the monitoring service. */
  isTracked?: boolean;
  onEnd?: () => void;
  /**
   * Called when the voice was blocked or interrupted, for example by another voice, by the microphone, or
   * because the learner has left the screen.
   */
  onCut?: () => void;
  onFail?: () => void;
}

/**
 * Plays a voice, at a press or by itself. Render `player`, which makes the sound. If the address is still
 * unknown when the learner presses, the voice starts as soon as the address arrives.
 */
export function useModelVoice(
  uri?: string,
  { playsAfter, isTracked, onEnd, onCut, onFail }: Settings = {},
) {
  const player = useRef<MediaPlayerHandle>(null);
  const [playing, setPlaying] = useState<{ rate: number; isByItself?: boolean }>();
  const stop = () => setPlaying(undefined);
  function end() {
    if (playing) onEnd?.();
    stop();
  }
  function cut() {
    if (playing) onCut?.();
    stop();
  }
  const isHeld = usePauseRules(cut);

  const [wasAsked, setAsked] = useState(false);
  const isAwaited = playsAfter !== undefined && !wasAsked;
  function start(next: typeof playing) {
    player.current?.seek(0);
    setPlaying(next);
    setAsked(true);
  }
  const playByItself = () => !isHeld && start({ rate: 1, isByItself: true });

  const after = useTimers();
  const begin = useEffectEvent(playByItself);
  useEffect(() => {
    if (!isAwaited || isHeld) return undefined;
    return after(playsAfter, () => begin());
  }, [isAwaited, isHeld, playsAfter, after]);

  function fail() {
    if (playing && !playing.isByItself) showError({});
    if (playing) onFail?.();
    stop();
  }

  const Player = isTracked ? TrackedAudioPlayer : MediaPlayer;
  return {
    /**
     * The speed at which the voice is playing, or will play once it has loaded. Undefined when it is
     * stopped.
     */
    rate: playing?.rate,
    stop,
    play: (rate = 1) => start({ rate }),
    /** Plays without a press, so the learner isn't told if it fails. */
    playByItself,
    player: !!uri && (
      <Player
        audioOnly
        ref={player}
        source={{ uri }}
        paused={!playing}
        rate={playing?.rate}
        onEnd={end}
        onPlaybackRefused={cut}
        onError={fail}
      />
    ),
  };
}
