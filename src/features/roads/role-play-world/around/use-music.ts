import { useState } from 'react';

import type { Track } from '../records';

/** The music of a world. It is silent while the learner has muted it, and while they speak. */
export function useMusic(tracks: readonly Track[]) {
  const [isMuted, setMuted] = useState(false);
  const [isHushed, setHushed] = useState(false);

  return {
    /** The world's default track. It repeats even if it isn't marked as a loop. */
    track: tracks.find(({ condition }) => condition === 'default')?.audio,
    isMuted,
    isSilent: isMuted || isHushed,
    toggle: () => setMuted(!isMuted),
    /** Call with true to silence the music while the learner speaks, and with false afterwards. */
    hush: setHushed,
  };
}
