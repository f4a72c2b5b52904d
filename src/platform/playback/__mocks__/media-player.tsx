import { useImperativeHandle } from 'react';

import type { MediaPlayerProps } from '../media-player-props';

export const seek = jest.fn<void, [seconds: number]>();

/** Silent. A test finds it by its type, reads its props and calls its events. */
export function MediaPlayer({ ref, onSeek }: MediaPlayerProps) {
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      seek(seconds);
      onSeek?.({ currentTime: seconds });
    },
  }));
  return null;
}
