import {
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
} from 'react';

import { useAppState } from '#/hooks/app-state';
import { StandsStill } from '#/hooks/timers';

import type { MediaPlayerProps } from './media-player-props';
import { oneVoice, useIsListening } from './one-voice';
import { withStallWatch } from './stalls';

/** One open file, played by the platform's own player. */
export interface Engine {
  /** Starts or resumes the file. `isAfresh` loads it again first, which is needed after an error. */
  play(isAfresh?: boolean): void;
  pause(): void;
  seek(seconds: number): void;
  set(settings: { rate: number; volume: number; muted: boolean }): void;
  release(): void;
  /**
   * Returns a number that changes while the file plays or loads. If it stays the same, the file has stalled.
   */
  lifeSign(): number;
}

/** What an engine reports. */
export type Signal =
  | { type: 'load'; duration: number }
  | { type: 'display' }
  | { type: 'progress'; currentTime: number }
  | { type: 'buffer'; isBuffering: boolean }
  | { type: 'seek'; currentTime: number }
  | { type: 'end' }
  | { type: 'error'; message: string }
  /** The browser refuses to play the file, or has paused it. */
  | { type: 'refusal' }
  /** The phone has paused the file, and won't resume it. */
  | { type: 'pause' };

export type OpenEngine = (
  /** The number of a bundled file on phones, a URL otherwise. */
  file: number | string,
  tell: (signal: Signal) => void,
  /** Milliseconds between two progress signals. */
  progressInterval?: number,
) => Engine;

const PROGRESS_INTERVAL = 250;

/**
 * The state of a player that has just opened a file. All times are in seconds. `mustReturn` is set after an
 * error, until the file has played on from `position`.
 */
const START = { duration: 0, position: 0, mustReturn: false, isEnd: false };

/** A seek past the end leads to this many seconds before it, so that the end is still reported. */
const LAST_MOMENT = 0.1;

/** Makes an engine do what a player's props say, so that all platforms behave alike. */
export function useEngine(
  open: OpenEngine,
  {
    ref,
    source,
    paused = false,
    rate = 1,
    volume = 1,
    muted = false,
    repeat = false,
    keepsPlace = false,
    playsAlong = false,
    endsWhenCutOff = false,
    playInBackground = false,
    playWhenInactive = false,
    progressUpdateInterval = PROGRESS_INTERVAL,
    onLoad,
    onReadyForDisplay,
    onProgress,
    onBuffer,
    onSeek,
    onEnd,
    onError,
    onPlaybackRefused,
  }: MediaPlayerProps,
) {
  const engine = useRef<Engine>(undefined);
  const at = useRef({ ...START });
  const appState = useAppState();
  const isHeld =
    (appState === 'background' && !playInBackground) ||
    (appState === 'inactive' && !playWhenInactive);
  const isStill = use(StandsStill);
  const isUnwanted = useIsListening() && !muted;
  const isPlaying = !paused && !isHeld && !isStill && !isUnwanted && rate > 0;
  const isVoice = !muted && !playsAlong;
  const file = typeof source === 'object' ? source.uri : source;

  /**
   * Set when another voice or the microphone has cut off this player. The player then stays silent until
   * `seek` is called, or until `paused` or the file changes. "owing" means that `onEnd` must still be
   * called.
   */
  const cut = useRef<'owing' | 'over'>(undefined);
  const endVoice = useRef<() => void>(undefined);
  const fallSilent = () => {
    endVoice.current?.();
    endVoice.current = undefined;
  };
  const cutOff = useEffectEvent(() => {
    cut.current = endsWhenCutOff ? 'owing' : 'over';
    engine.current?.pause();
    if (!endsWhenCutOff) onPlaybackRefused?.();
  });
  const endLate = useEffectEvent(() => {
    endVoice.current = undefined;
    if (cut.current !== 'owing' || paused) return;
    cut.current = 'over';
    onEnd?.();
  });

  const seek = (seconds: number) => {
    if (cut.current) fallSilent();
    cut.current = undefined;
    const { duration } = at.current;
    const last = duration > 0 ? Math.max(0, duration - LAST_MOMENT) : Infinity;
    const position = Math.min(Math.max(0, seconds), last);
    Object.assign(at.current, { position, isEnd: false });
    engine.current?.seek(position);
  };

  const beVoice = useEffectEvent(() => {
    if (!isVoice || endVoice.current) return;
    const speaker = { cutOff: () => cutOff(), onQuiet: () => endLate() };
    endVoice.current = cut.current ? oneVoice.awaitQuiet(speaker) : oneVoice.begin(speaker);
  });
  const speak = useEffectEvent(() => {
    if (!isPlaying) return;
    beVoice();
    if (!cut.current) engine.current?.play();
  });
  const play = useEffectEvent(() => {
    if (at.current.isEnd) seek(0);
    speak();
  });

  const hear = useEffectEvent((signal: Signal) => {
    switch (signal.type) {
      case 'load':
        // A live stream has no end, so its duration isn't a finite number.
        at.current.duration = Number.isFinite(signal.duration) ? signal.duration : 0;
        if (at.current.mustReturn) engine.current?.seek(at.current.position);
        return onLoad?.({ duration: at.current.duration });
      case 'display':
        return onReadyForDisplay?.();
      case 'progress':
        if (!isPlaying || signal.currentTime === at.current.position) return undefined;
        // A file that was loaded again may play from its start for a moment.
        if (at.current.mustReturn && signal.currentTime < at.current.position) return undefined;
        Object.assign(at.current, { position: signal.currentTime, mustReturn: false });
        return onProgress?.({ currentTime: signal.currentTime });
      case 'buffer':
        return onBuffer?.({ isBuffering: signal.isBuffering });
      case 'seek':
        // Playing resumes here, not in `seek`, because a component may call `seek` and set `paused` at the
        // same moment. By now, `isPlaying` is up to date.
        speak();
        return onSeek?.({ currentTime: signal.currentTime });
      case 'end':
        at.current.isEnd = true;
        // The end may be reported just after a pause. The player then stays paused.
        if (repeat && isPlaying) play();
        else {
          // Otherwise some engines would start playing again at the next seek.
          engine.current?.pause();
          fallSilent();
        }
        return onEnd?.();
      case 'error':
        at.current.mustReturn = keepsPlace;
        fallSilent();
        // The end of a voice that was cut off has been reported already.
        return cut.current === 'over' ? undefined : onError?.({ message: signal.message });
      case 'refusal':
        return onPlaybackRefused?.();
      case 'pause':
        // This is like a cut by another voice that is over already.
        cutOff();
        fallSilent();
        return endLate();
    }
  });

  const release = useEffectEvent(fallSilent);
  const openFile = useEffectEvent(() =>
    withStallWatch(open)(file, (signal) => hear(signal), progressUpdateInterval),
  );

  // A layout effect, so that the file is released before its view is removed. The browser pauses a video
  // that is removed, which would look like a refusal to play it.
  useLayoutEffect(() => {
    at.current = { ...START };
    const opened = openFile();
    engine.current = opened;
    return () => {
      engine.current = undefined;
      opened.release();
      release();
    };
  }, [file]);

  useEffect(() => {
    // Players don't support a speed of 0, so they are paused instead.
    engine.current?.set({ rate: rate || 1, volume, muted });
  }, [file, rate, volume, muted]);

  // A voice that was cut off may play again once `paused` or the file has changed. This must run before the
  // effect below that starts playing.
  useEffect(() => {
    cut.current = undefined;
  }, [file, paused]);

  const changeVoice = useEffectEvent(() => {
    if (!isVoice) fallSilent();
    else if (isPlaying && !cut.current && !at.current.isEnd) beVoice();
  });
  useEffect(() => changeVoice(), [isVoice]);

  const rest = useEffectEvent(() => {
    engine.current?.pause();
    fallSilent();
  });
  useEffect(() => {
    if (isPlaying) play();
    else rest();
  }, [file, isPlaying]);

  useImperativeHandle(ref, () => ({ seek }));
}
