import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useImperativeHandle, useReducer, useRef, type Ref } from 'react';
import { Platform } from 'react-native';

import { VOLUME } from '#/constants/media';
import { useAppState } from '#/hooks/app-state';
import { useDueEvent } from '#/hooks/due-event';
import { StandsStill } from '#/hooks/timers';
import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';
import { useIsListening } from '#/platform/playback/one-voice';
import { trackingError } from '#/services/tracking';

import { SILENT, watchdog, type OnEnd, type WatchdogEvent, type WatchdogRules } from './watchdog';

export interface WatchdogAudioPlayerHandle {
  /**
   * Plays a file from its start. Calls `onEnd` once: at the end, after an error, or if the file doesn't
   * start in time. `onEnd` isn't called if another file replaces this one. While a file with `lock` plays,
   * further calls are ignored.
   */
  handlePlay: (path: string, onEnd?: OnEnd, lock?: boolean) => void;
  /** Stops playing and removes the lock. No callback is called. */
  handlePause: () => void;
  /** Pauses until `onBackStatusBefore` is called. */
  onPauseAndSaveStatusBefore: () => void;
  /** Resumes what `onPauseAndSaveStatusBefore` has paused. */
  onBackStatusBefore: () => void;
}

/** How long a file may take to start playing, in milliseconds. */
const START_LIMIT = Platform.OS === 'android' ? 2000 : 6500;

/**
 * How often `onPosition` is called, in milliseconds: once per frame, so that a character's lips can move
 * with the voice.
 */
const FRAME = 16;

interface Props extends Partial<WatchdogRules> {
  ref?: Ref<WatchdogAudioPlayerHandle>;
  /** Called once per frame with the position in the file, in seconds. */
  onPosition?: (seconds: number) => void;
}

/**
 * A screen's player for voices. It always reports an end, even if a voice fails, so that the screen can
 * continue. Shows nothing.
 */
export function WatchdogAudioPlayer({
  ref,
  startLimit = START_LIMIT,
  afterError,
  playsLate,
  onPosition,
}: Props) {
  const player = useRef<MediaPlayerHandle>(null);
  const [state, send] = useReducer(
    (before: typeof SILENT, event: WatchdogEvent) =>
      watchdog(before, event, { startLimit, afterError, playsLate }),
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

  // Playing the same file again doesn't change the player's `source`, so the file has to be rewound here.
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
      // Not set under a window, because the player pauses there anyway. If it were set, a voice that another
      // one has cut off would start again when the window closes.
      paused={isPaused || !isFocused}
      progressUpdateInterval={onPosition && FRAME}
      onProgress={({ currentTime }) => {
        send({ type: 'progress' });
        onPosition?.(currentTime);
      }}
      // The sound counts as started when buffering ends, because the first progress event may come too late.
      onBuffer={({ isBuffering }) => !isBuffering && send({ type: 'progress' })}
      onEnd={() => send({ type: 'end' })}
      onError={() => send({ type: 'error' })}
      // Browsers refuse to play until the learner has touched the page. A refusal counts as an error, so
      // that the lesson continues without the sound.
      onPlaybackRefused={() => send({ type: 'error' })}
    />
  );
}
