import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useImperativeHandle, useReducer, useRef, type Ref } from 'react';

import { VOLUME } from '#/constants/media';
import { useAppState } from '#/hooks/app-state';
import { useDueEvent } from '#/hooks/due-event';
import { StandsStill } from '#/hooks/timers';
import { osName } from '#/platform/device';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';
import { useIsListening } from '#/platform/playback/one-voice';
import { trackingError } from '#/services/tracking';

import { SILENT, watchdog, type OnEnd, type WatchdogEvent } from './watchdog';

export interface WatchdogAudioPlayerHandle {
  /**
   * Plays a file from its start, in place of what is playing, whose `onEnd` is dropped. `onEnd` runs
   * once: at the end, after an error, or when the file does not start in time. While a locked play is
   * running, other calls are ignored, and so are their callbacks.
   */
  handlePlay: (path: string, onEnd?: OnEnd, lock?: boolean) => void;
  /** Falls silent and gives up the lock. No callback runs. */
  handlePause: () => void;
  /** Falls silent until `onBackStatusBefore`. */
  onPauseAndSaveStatusBefore: () => void;
  /** Plays on what the call before has paused. */
  onBackStatusBefore: () => void;
}

/** Milliseconds in which a file must start to play. */
const START_LIMIT = osName === 'ios' ? 6500 : 2000;

/** Milliseconds of a frame, for lips that follow the voice. */
const FRAME = 16;

interface Props {
  ref?: Ref<WatchdogAudioPlayerHandle>;
  startLimit?: number;
  /** Milliseconds from an error to the end of its play. */
  afterError?: number;
  /** Hears once a frame how many seconds of the file have been played. */
  onPosition?: (seconds: number) => void;
}

/** A screen's player for voices: nothing to see, and the screen always hears that it has ended. */
export function WatchdogAudioPlayer({
  ref,
  startLimit = START_LIMIT,
  afterError,
  onPosition,
}: Props) {
  const player = useRef<MediaPlayerHandle>(null);
  const [state, send] = useReducer(
    (before: typeof SILENT, event: WatchdogEvent) =>
      watchdog(before, event, startLimit, afterError),
    SILENT,
  );
  const { play, path, isPaused, ended, due } = state;

  const appState = useAppState();
  const isFocused = useIsFocused();
  const isStill = use(StandsStill);
  const isAway = isStill || !isFocused || appState === 'inactive' || appState === 'background';
  const isListening = useIsListening();
  useDueEvent(isAway || isListening ? undefined : due, send);

  useEffect(() => {
    if (ended?.isTooLate) trackingError({ error_type: 'audio_fail' });
    ended?.onEnd?.(ended.hasFailed);
  }, [ended]);

  // The same file once more is no news to the player.
  useEffect(() => player.current?.seek(0), [play]);

  useImperativeHandle(ref, () => ({
    handlePlay: (file, onEnd, lock = false) =>
      send({ type: 'play', path: file, onEnd, isLocked: lock }),
    handlePause: () => send({ type: 'pause' }),
    onPauseAndSaveStatusBefore: () => send({ type: 'pauseForNow' }),
    onBackStatusBefore: () => send({ type: 'goBack' }),
  }));

  if (!path) return null;
  return (
    <MediaPlayer
      ref={player}
      audioOnly
      endsWhenCutOff
      source={{ uri: path }}
      volume={VOLUME}
      // Under a window it rests by itself. Paused, it would forget that another voice has cut it off.
      paused={isPaused || !isFocused}
      progressUpdateInterval={onPosition && FRAME}
      onProgress={({ currentTime }) => {
        send({ type: 'progress' });
        onPosition?.(currentTime);
      }}
      // It sounds. The first report of its progress may come after the limit.
      onBuffer={({ isBuffering }) => !isBuffering && send({ type: 'progress' })}
      onEnd={() => send({ type: 'end' })}
      onError={() => send({ type: 'error' })}
      // A page that nobody has touched yet stays silent: the lesson goes on without the sound.
      onPlaybackRefused={() => send({ type: 'error' })}
    />
  );
}
