import { useImperativeHandle } from 'react';

import type { MediaPlayerProps } from '../media-player-props';

/** Gives true to stay on its way: then the test tells when it has arrived. */
export const seek = jest.fn<boolean | void, [seconds: number]>();

/** Silent. A test finds it by its type, reads its props and calls its events. */
export function MediaPlayer({ ref, onSeek }: MediaPlayerProps) {
  useImperativeHandle(ref, () => ({
    seek(seconds) {
      if (!seek(seconds)) onSeek?.({ currentTime: seconds });
    },
  }));
  return null;
}
