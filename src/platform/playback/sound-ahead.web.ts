import { openSound } from './media-element';
import type { Engine, Signal } from './media-player-engine';
import type { loadSoundAhead as forPhones } from './sound-ahead';
import { withStallWatch } from './stalls';
import { waitingSounds } from './waiting-sounds';

interface Sound {
  player: Engine;
  hear: (signal: Signal) => void;
}

const sounds = waitingSounds(
  (uri, lose) => {
    const sound: Sound = {
      player: withStallWatch(openSound)(uri, (signal) => sound.hear(signal)),
      hear: ({ type }) => type === 'error' && lose(),
    };
    return sound;
  },
  ({ player }) => player.release(),
);

export const loadSoundAhead: typeof forPhones = sounds.load;

/** Opens a player for a sound from the internet, which may have been loaded ahead. */
export function openAddress(uri: string, hear: Sound['hear']): Engine {
  const sound = sounds.take(uri);
  sound.hear = hear;
  return sound.player;
}
