import { useEffect, useRef, useState } from 'react';

import type { useQuietSound as forPhones } from './quiet-sound';
import type { PlayingSound } from './sound';
import { playSound, readSound } from './sound.web';

/**
 * Returns a function that plays a short sound from the internet, each time from its start, or undefined if
 * the page couldn't load or decode the sound. The page decodes it itself, because browsers on iPhones ignore
 * the volume of a player.
 */
export const useQuietSound: typeof forPhones = (address, volume) => {
  const playing = useRef<PlayingSound>(undefined);
  const [unreadable, setUnreadable] = useState<string>();
  useEffect(() => {
    readSound(address).catch(() => setUnreadable(address));
  }, [address]);

  if (unreadable === address) return undefined;
  return () => {
    playing.current?.stop();
    playing.current = playSound(address, { volume });
  };
};
