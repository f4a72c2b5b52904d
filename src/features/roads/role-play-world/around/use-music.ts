import { useState } from 'react';

import type { Track } from '../records';

/** The music of a world. While the learner has switched it off, none is heard, whatever asks for it. */
export function useMusic(tracks: readonly Track[]) {
  const [isMuted, setMuted] = useState(false);
  const [isHushed, setHushed] = useState(false);

  return {
    /** The world's own track, played again and again: also where it is not marked as a loop. */
    track: tracks.find(({ condition }) => condition === 'default')?.audio,
    isMuted,
    isSilent: isMuted || isHushed,
    toggle: () => setMuted(!isMuted),
    /** While the learner speaks. */
    hush: setHushed,
  };
}
