import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { useTimers } from '#/hooks/timers';
import { usePauseRules } from '#/media/players/pause-rules';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';

interface Settings {
  /** Once this is given: milliseconds until it plays by itself, unless it has been heard before. */
  playsAfter?: number;
  /** Tells the monitoring how playing goes. */
  isTracked?: boolean;
  /** It has been heard. */
  onEnd?: () => void;
  /** Something has cut it off. */
  onCut?: () => void;
  /** It can't be heard. */
  onFail?: () => void;
}

/**
 * The voice that the learner imitates, played at a press. `player` has to be drawn. A voice whose
 * address comes after the press begins when that is there.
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
    /** Of the voice while it plays. */
    rate: playing?.rate,
    stop,
    play: (rate = 1) => start({ rate }),
    /** Without a press: the learner isn't told when that fails. */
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
