import { useEffect } from 'react';

import { Sounds } from '#/assets/sounds';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import { playSound, type PlayingSound } from '#/platform/playback/sound';

/** Milliseconds in which the learner sees the verdict first. */
const DELAY = 300;

/** Sounds once, and ends when it is taken away. */
export function RightSound() {
  useEffect(() => {
    let playing: PlayingSound | undefined;
    const timer = setTimeout(() => {
      playing = playSound(Sounds.right, { volume: VOLUME_RIGHT_WRONG });
    }, DELAY);
    return () => {
      clearTimeout(timer);
      playing?.stop();
    };
  }, []);
  return null;
}
