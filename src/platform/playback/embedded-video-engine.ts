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
   * Goes to a position, given in seconds. A video that is not paused plays on, also after its end; one
   * that is stays so.
   */
  seek: (seconds: number) => void;
}

/** A video of the video service, in the service's own player. It takes no presses. */
export interface EmbeddedVideoProps {
  ref?: Ref<EmbeddedVideoHandle>;
  /** Of letters, digits, "-" and "_". Any other id plays nothing. */
  videoId: string;
  /** What a screen reader calls it. */
  title: string;
  /** Plays unless this is set, and while the learner sees the app. */
  paused?: boolean;
  style?: StyleProp<ViewStyle>;

  /** Not that it is paused where it only stands still, as under a window. */
  onState?: (state: VideoState) => void;
  /** Seconds. The length is 0 until the video has started. */
  onProgress?: (event: { currentTime: number; duration: number }) => void;
  onError?: (error: { message: string }) => void;
  /** The browser wants a press first, or another voice has begun. The host shows itself as paused. */
  onPlaybackRefused?: () => void;
}

/** A player that is still loading hears nothing, so the greeting is repeated (ms). */
const GREET_EVERY = 250;
/** Nobody waits longer for a video (ms). */
const ANSWER_WITHIN = 10_000;

/**
 * Lets the player at an address do what the props say. `post` sends it a message, and what this gives
 * is to hear those of its frame.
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
  // Before it has loaded, too: what is pressed meanwhile is heard in its place.
  useEffect(
    () => (isPlaying ? oneVoice.begin({ cutOff: () => refuse(), onQuiet() {} }) : undefined),
    [address, isPlaying],
  );
  /** It stands still though its host hasn't paused it, and is still to tell that. */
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
      // A position wakes a video that has ended.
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
