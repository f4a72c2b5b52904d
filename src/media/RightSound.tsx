import { useEffect } from 'react';

import { Sounds } from '#/assets/sounds';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import { useTimers } from '#/hooks/timers';
import { playSound, type PlayingSound } from '#/platform/playback/sound';

/** Milliseconds in which the learner sees the verdict first. */
const DELAY = 300;

/** Sounds once, and ends when it is taken away. */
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
