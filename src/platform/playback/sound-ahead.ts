import { createAudioPlayer, type AudioPlayer, type AudioSource } from 'expo-audio';

import { waitingSounds } from './waiting-sounds';

// Without `keepAudioSessionActive` the end of a sound would silence a recorder that has just started.
export const openPlayer = (source: AudioSource) =>
  createAudioPlayer(source, { keepAudioSessionActive: true });

export function closePlayer(player: AudioPlayer) {
  // On Android a player that is only removed plays on to its end.
  player.pause();
  player.remove();
  player.release();
}

const sounds = waitingSounds((uri, lose) => {
  const player = openPlayer({ uri });
  player.addListener('playbackStatusUpdate', ({ error }) => void (error && lose()));
  return player;
}, closePlayer);

/**
 * Loads a sound from the internet, so that `playSound` can start it at once. Returns a function that gives it
 * up.
 */
export function loadSoundAhead(uri: string): () => void {
  try {
    return sounds.load(uri);
  } catch {
    // There is no player for such an address. `playSound` will report it.
    return () => {};
  }
}

/** Returns a player for a sound from the internet, which may have been loaded ahead. */
export const takePlayer = sounds.take;
