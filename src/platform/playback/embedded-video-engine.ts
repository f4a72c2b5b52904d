import {
  use,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  type Ref,
} from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useAppState } from '#/hooks/app-state';
import { StandsStill } from '#/hooks/timers';

import {
  ASKED_EVENTS,
  command,
  GREETING,
  readNews,
  type VideoState,
} from './embedded-video-messages';
import { oneVoice, useIsListening } from './one-voice';

export interface EmbeddedVideoHandle {
  /**
   * Jumps to a position, given in seconds. A video that isn't paused plays on from there, even after its
   * end. A paused one stays paused.
   */
  seek: (seconds: number) => void;
}

/**
 * A YouTube video, shown in YouTube's own player or in the local server's stand-in for it. The player
 * ignores presses.
 */
export interface EmbeddedVideoProps {
  ref?: Ref<EmbeddedVideoHandle>;
  /** Made of letters, digits, "-" and "_". With any other id, nothing plays. */
  videoId: string;
  /** The video's name for screen readers. */
  title: string;
  /** The video plays unless this is set, but only while the app is in front. */
  paused?: boolean;
  style?: StyleProp<ViewStyle>;

  /**
   * Called when the state changes, but not with "paused" if the video is only interrupted, for example by a
   * window.
   */
  onState?: (state: VideoState) => void;
  /** Both are in seconds. `duration` is 0 until the video has started. */
  onProgress?: (event: { currentTime: number; duration: number }) => void;
  onError?: (error: { message: string }) => void;
  /**
   * Called when the browser wants the learner to press something first, when another voice has started, or
   * when the microphone was opened. The parent component should then set `paused`.
   */
  onPlaybackRefused?: () => void;
}

/**
 * Milliseconds between two `GREETING` messages. They are repeated, because a player that is still loading
 * doesn't receive them.
 */
const GREET_EVERY = 250;
/** How long the player may take to answer, in milliseconds, before it counts as failed. */
const ANSWER_WITHIN = 10_000;

/**
 * Makes the player at `address` do what the props say. `post` has to send a message to the player. The
 * returned function must be called with every message from the player's frame.
 */
export function useFramedPlayer(
  { ref, paused = false, onState, onProgress, onError, onPlaybackRefused }: EmbeddedVideoProps,
  address: string | undefined,
  post: (message: string) => void,
) {
  const [isReady, setReady] = useState(false);
  const known = useRef<{ state?: VideoState; duration: number }>({ duration: 0 });
  const isStill = use(StandsStill);
  const isListening = useIsListening();
  const isPlaying = useAppState() === 'active' && !paused && !isStill && !isListening;

  const tell = useEffectEvent(post);
  useEffect(() => {
    if (!isReady) {
      const greeting = setInterval(() => tell(GREETING), GREET_EVERY);
      return () => clearInterval(greeting);
    }
    for (const name of ASKED_EVENTS) tell(command('addEventListener', name));
    return undefined;
  }, [isReady]);

  const refuse = useEffectEvent(() => {
    post(command('pauseVideo'));
    onPlaybackRefused?.();
  });
  const giveUp = useEffectEvent(() => onError?.({ message: 'The player does not answer.' }));
  // The video counts as a voice even before it has loaded. If the learner starts another sound in the
  // meantime, only that one plays.
  useEffect(
    () => (isPlaying ? oneVoice.begin({ cutOff: () => refuse(), onQuiet() {} }) : undefined),
    [address, isPlaying],
  );
  /**
   * True while the player has yet to confirm a pause for a window, an open microphone or another app.
   * `onState` isn't called for such a pause.
   */
  const isResting = useRef(false);
  const rest = useEffectEvent(() => {
    isResting.current = !paused;
    post(command('pauseVideo'));
  });
  useEffect(() => {
    if (!isPlaying) return undefined;
    if (!isReady) {
      const limit = setTimeout(() => giveUp(), address ? ANSWER_WITHIN : 0);
      return () => clearTimeout(limit);
    }
    tell(command('playVideo'));
    return () => rest();
  }, [address, isReady, isPlaying]);

  useImperativeHandle(ref, () => ({
    seek(seconds) {
      post(command('seekTo', Math.max(0, seconds), true));
      // Seeking restarts a video that has ended, even if it should be paused.
      post(command(isPlaying ? 'playVideo' : 'pauseVideo'));
    },
  }));

  return function hear(message: string) {
    const news = readNews(message);
    if (!news) return;
    setReady(true);
    const { state, currentTime, duration, error, isRefused } = news;
    if (duration !== undefined) known.current.duration = duration;
    if (state && state !== known.current.state) {
      known.current.state = state;
      const isRest = state === 'paused' && isResting.current;
      if (isRest || (state === 'playing' && isPlaying)) isResting.current = false;
      if (!isRest) onState?.(state);
    }
    if (currentTime !== undefined) {
      onProgress?.({ currentTime, duration: known.current.duration });
    }
    if (error) onError?.({ message: `The video service reports error ${error}.` });
    if (isRefused) onPlaybackRefused?.();
  };
}
