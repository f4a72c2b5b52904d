import { useEffect, useRef } from 'react';

import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';

/** Milliseconds between looks at the position: less than the shortest sound of the next word. */
const LOOK_EVERY = 20;

interface Props {
  uri: string;
  /** Seconds. Without them the recording plays from its start, or to its end. */
  start?: number;
  end?: number;
  /** Each time it is unpaused, the slice plays from its start. */
  paused: boolean;
  /** The slice is over: the host pauses. */
  onEnd: () => void;
  /** It was to play, and can't. */
  onError: () => void;
}

/**
 * Plays a stretch of a recording, such as one word of a take. It goes by the position, not by the
 * clock, which would run out while the file is still loading.
 */
export function AudioSlicePlayer({ uri, start = 0, end, paused, onEnd, onError }: Props) {
  const player = useRef<MediaPlayerHandle>(null);
  useEffect(() => {
    if (paused) player.current?.seek(start);
  }, [paused, start]);

  return (
    <MediaPlayer
      audioOnly
      ref={player}
      source={{ uri }}
      paused={paused}
      progressUpdateInterval={LOOK_EVERY}
      onLoad={() => player.current?.seek(start)}
      onProgress={({ currentTime }) => end !== undefined && currentTime >= end && onEnd()}
      onEnd={onEnd}
      onPlaybackRefused={onEnd}
      onError={() => !paused && onError()}
    />
  );
}
