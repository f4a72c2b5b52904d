import { useEffect, useRef } from 'react';

import { MediaPlayer } from '#/platform/playback/media-player';
import type { MediaPlayerHandle } from '#/platform/playback/media-player-props';

/**
 * How often the position is checked, in milliseconds. This is often enough that the next word isn't heard.
 */
const LOOK_EVERY = 20;

interface Props {
  uri: string;
  /** Where the slice starts and ends, in seconds. By default, it is the whole recording. */
  start?: number;
  end?: number;
  /** Each time this turns false, the slice plays from its start. */
  paused: boolean;
  /**
   * Called when the slice has ended, or when something else has silenced it, such as another voice. The
   * parent must then set `paused`.
   */
  onEnd: () => void;
  /** Called when the slice should play but can't. */
  onError: () => void;
}

/**
 * Plays a part of a recording, such as one word of a take. It checks the position to find the end, because a
 * timer would already run while the file is loading.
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
