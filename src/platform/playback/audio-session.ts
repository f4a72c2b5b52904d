import { setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';

/** Something that plays, and has to get along with recordings. */
interface Player {
  /** Goes on, if it still should. */
  playOn: () => void;
  /** Stands still for as long as the learner is recorded. */
  rest?: () => void;
}

/** Milliseconds in which iOS has set up its audio for a film that has changed. */
const FILM_SETTLES = 100;

const players = new Set<Player>();
let isRecording = false;
let filmChangedAt = -Infinity;

type Mode = Parameters<typeof setAudioModeAsync>[0];

async function set(mode: Mode) {
  // Android plays in silent mode anyway, and any call would lead its sounds past the learner's headphones.
  if (Platform.OS !== 'ios' || isRecording) return;
  await setAudioModeAsync({ playsInSilentMode: true, ...mode }).catch(() => {});
}

async function restore() {
  // Only this mode takes back the one for recordings, in which all sounds are faint.
  await set({ interruptionMode: 'doNotMix' });
  // And this one lets the music of other apps play on.
  await set({});
  if (Platform.OS !== 'ios' || isRecording) return;
  for (const { playOn } of players) {
    try {
      playOn();
    } catch {
      // A telephone call has the audio.
    }
  }
}

/**
 * On iOS all that plays and records in an app shares one setting. A film that appears, begins or
 * stops changes it, which ends a recording; and the end of a recording or a call stops every player.
 */
export const audioSession = {
  /** The result takes the player out again. */
  join(player: Player) {
    players.add(player);
    return () => void players.delete(player);
  },

  /** No film may begin now. */
  isRecording: () => isRecording,

  /** Makes a life sign of how far something has come: what rests during a recording has not stalled. */
  lifeSign: (progress: number) => (isRecording ? Date.now() : progress),

  /** A film appears or stops, or gets another speed, or its sound is turned off or on. */
  noteFilmChange() {
    filmChangedAt = Date.now();
  },

  /** Sounds are heard while the phone is set to silent. */
  playInSilentMode: () => set({}),

  /** Completes when the microphone may be opened. */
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

  /** After a call. */
  restore,
};
