import { useState } from 'react';

import type { Track } from '../records';

/** The music of a world. While the learner has switched it off, none is heard, whatever track is due. */
export function useMusic(tracks: readonly Track[]) {
  const [track, setTrack] = useState<Track>();
  const [isMuted, setMuted] = useState(false);
  const [isHushed, setHushed] = useState(false);

  return {
    track,
    isMuted,
    isSilent: isMuted || isHushed,
    /** Begins the world's own track, or goes on with it. */
    handlePlay: () => setTrack(tracks.find(({ condition }) => condition === 'default')),
    toggle: () => setMuted(!isMuted),
    /** While the learner speaks. */
    hush: setHushed,
  };
}
