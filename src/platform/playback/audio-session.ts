import { setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';

/** A sound or a film, which must not get in the way of a recording. */
interface Player {
  /** Resumes playing, if it should still play. */
  playOn: () => void;
  /** Pauses while the learner is recorded. */
  rest?: () => void;
}

/** How long iOS takes to set up its audio after a film has changed, in milliseconds. */
const FILM_SETTLES = 100;

const players = new Set<Player>();
let isRecording = false;
let filmChangedAt = -Infinity;

type Mode = Parameters<typeof setAudioModeAsync>[0];

async function set(mode: Mode) {
  // Android plays in silent mode anyway, and setting any mode there would bypass the learner's headphones.
  if (Platform.OS !== 'ios' || isRecording) return;
  await setAudioModeAsync({ playsInSilentMode: true, ...mode }).catch(() => {});
}

async function restore() {
  // Only this mode undoes the mode for recordings, in which all sounds are quiet.
  await set({ interruptionMode: 'doNotMix' });
  // The default mode lets the music of other apps play on.
  await set({});
  if (Platform.OS !== 'ios' || isRecording) return;
  for (const { playOn } of players) {
    try {
      playOn();
    } catch {
      // Nothing can play now, because a phone call is using the audio.
    }
  }
}

/**
 * Keeps players and recordings out of each other's way. On iOS, everything in an app that plays or records
 * shares one audio setting. A film that appears, starts or stops changes it, which ends a recording. The end
 * of a recording or a call stops every player.
 */
export const audioSession = {
  /** Adds a player. Returns a function that removes it. */
  join(player: Player) {
    players.add(player);
    return () => void players.delete(player);
  },

  /** No film may start while this is true. */
  isRecording: () => isRecording,

  /**
   * Returns a number that stops changing when a player has stalled. Usually this is the player's `progress`.
   * During a recording it is the time, so that a player that pauses for the recording doesn't count as
   * stalled.
   */
  lifeSign: (progress: number) => (isRecording ? Date.now() : progress),

  /** Must be called when a film appears or stops, changes its speed, or is muted or unmuted. */
  noteFilmChange() {
    filmChangedAt = Date.now();
  },

  /** Lets sounds play while the phone is set to silent. */
  playInSilentMode: () => set({}),

  /** Pauses films, and resolves when the microphone may be opened. */
  async beginRecording() {
    if (Platform.OS !== 'ios') return;
    isRecording = true;
    players.forEach(({ rest }) => rest?.());
    const wait = filmChangedAt + FILM_SETTLES - Date.now();
    if (wait > 0) await new Promise((resolve) => setTimeout(resolve, wait));
  },

  async endRecording() {
    isRecording = false;
    await restore();
  },

  /**
   * Sets the audio back to playing, and resumes all players. Needed after every recording and every call.
   */
  restore,
};
