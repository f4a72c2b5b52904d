import { useEffect, useRef, useState } from 'react';

import type { useQuietSound as forPhones } from './quiet-sound';
import type { PlayingSound } from './sound';
import { playSound, readSound } from './sound.web';

/** Browsers on iPhones play everything at full volume, but for what the page has read itself. */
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
