import { useEffect } from 'react';

import { Sounds } from '#/assets/sounds';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import { useTimers } from '#/hooks/timers';
import { playSound, type PlayingSound } from '#/platform/playback/sound';

/** The sound plays after this many milliseconds, so that the learner first sees that the answer is right. */
const DELAY = 300;

/** Plays the sound of a right answer once. Unmounting stops it. */
export function RightSound() {
  const after = useTimers();
  useEffect(() => {
    let playing: PlayingSound | undefined;
    after(DELAY, () => {
      playing = playSound(Sounds.right, { volume: VOLUME_RIGHT_WRONG });
    });
    return () => playing?.stop();
  }, [after]);
  return null;
}
