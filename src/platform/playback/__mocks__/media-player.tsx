import { useImperativeHandle } from 'react';

import type { MediaPlayerProps } from '../media-player-props';

/**
 * Called for each seek. If a test makes it return true, the seek isn't over until the test calls `onSeek`.
 */
export const seek = jest.fn<boolean | void, [seconds: number]>();

/** A silent player. A test finds it by its type, reads its props and calls its callbacks. */
export function MediaPlayer({ ref, onSeek }: MediaPlayerProps) {
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (!seek(seconds)) onSeek?.({ currentTime: seconds });
    },
  }));
  return null;
}
