import { setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';

/** A sound or a film, which must not get in the way of a recording. */
interface Player {
  /** Resumes playing, if it should still play. */
  playOn: () => void;
  /** Pauses a film for a recording. Absent for sounds. */
  rest?: () => void;
}

/** Milliseconds that iOS needs to set up its audio again after a film has started, stopped or changed. */
const FILM_SETTLES = 100;

const players = new Set<Player>();
/** How many recordings are under way. One that was slow to begin may end during the next one. */
let recordings = 0;
const isRecording = () => recordings > 0;
/** How many calls of `restore` haven't resumed the players yet. */
let restores = 0;
let filmChangedAt = -Infinity;

type Mode = Parameters<typeof setAudioModeAsync>[0];

async function set(mode: Mode) {
  // Android plays in silent mode anyway, and setting any mode there would bypass the learner's headphones.
  if (Platform.OS !== 'ios' || isRecording()) return;
  await setAudioModeAsync({ playsInSilentMode: true, ...mode }).catch(() => {});
}

async function restore() {
  restores += 1;
  // A recording leaves iOS in a mode in which all sounds are quiet. Only `doNotMix` undoes that.
  await set({ interruptionMode: 'doNotMix' });
  // The default mode lets the music of other apps play on.
  await set({});
  restores -= 1;
  if (Platform.OS !== 'ios' || isRecording()) return;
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
 * shares one audio setting. A film changes this setting when it appears, starts or stops, changes its speed,
 * or is muted or unmuted, and each change ends a recording. The end of a recording or a call stops every
 * player.
 */
export const audioSession = {
  /** Adds a player. Returns a function that removes it. */
  join(player: Player) {
    players.add(player);
    return () => void players.delete(player);
  },

  /** No film may start while this is true. */
  isRecording,

  /** Whether the learner is recorded, or the players are about to resume after a recording or a voice call. */
  isChanging: () => isRecording() || restores > 0,

  /**
   * Returns a number that stops changing when a player has stalled. Usually this is the player's `progress`.
   * During a recording it is the time, so that a player that pauses for the recording doesn't count as
   * stalled.
   */
  lifeSign: (progress: number) => (isRecording() ? Date.now() : progress),

  /**
   * Must be called when a film appears or stops, changes its speed, or is muted or unmuted. A start doesn't
   * matter, because `beginRecording` stops the film anyway.
   */
  noteFilmChange() {
    filmChangedAt = Date.now();
  },

  playInSilentMode: () => set({}),

  /** On iOS, pauses films, and resolves when the microphone may be opened. Does nothing on Android. */
  async beginRecording() {
    if (Platform.OS !== 'ios') return;
    recordings += 1;
    players.forEach(({ rest }) => rest?.());
    const wait = filmChangedAt + FILM_SETTLES - Date.now();
    if (wait > 0) await new Promise((resolve) => setTimeout(resolve, wait));
  },

  async endRecording() {
    if (Platform.OS !== 'ios') return;
    recordings -= 1;
    await restore();
  },

  /**
   * Sets the audio back to playing, and resumes all players. Must be called after every voice call.
   * `endRecording` does the same after a recording.
   */
  restore,
};
