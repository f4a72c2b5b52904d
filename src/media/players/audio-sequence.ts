import type { DueEvent } from '#/hooks/due-event';

/** How long a sound may take to start playing, in milliseconds. */
const START_LIMIT = 5000;

export type Address = string | null | undefined;

export interface AudioSequence {
  entries: readonly Address[];
  /** The index of the current entry, or -1 if there is none. */
  index: number;
  /**
   * Increases with each entry, so that each gets a player of its own, even if an address is in the list
   * twice.
   */
  turn: number;
  /**
   * Where the current entry plays from: its copy on the device or, if there is none, its address. Absent
   * until the copy has been looked for.
   */
  source?: Address;
  isPaused: boolean;
  /** How the last entry ended. Each end creates a new object, so that the player notices and reports it. */
  ended?: { address: Address; how: Ending };
  due?: DueEvent<SequenceEvent>;
}

type Ending = 'played' | 'failed' | 'tooLate';

export type SequenceEvent =
  | { type: 'start'; entries: readonly Address[] }
  | { type: 'found'; turn: number; source: Address }
  | { type: 'progress' }
  /** The browser refuses to play the sound. */
  | { type: 'refusal' }
  | { type: 'end'; turn: number; how: Ending }
  | { type: 'pause' }
  | { type: 'stop' };

export const SILENCE: AudioSequence = { entries: [], index: -1, turn: 0, isPaused: true };

/** Moves on to an entry, or to silence if there is no such entry. */
function turnTo(index: number, { entries, turn }: AudioSequence): AudioSequence {
  const isOver = index >= entries.length;
  return { entries, index: isOver ? -1 : index, turn: turn + 1, isPaused: isOver };
}

const waitForStart = ({ turn }: AudioSequence): AudioSequence['due'] => ({
  event: { type: 'end', turn, how: 'tooLate' },
  after: START_LIMIT,
});

/** The reducer that plays sounds one after another. A sound that doesn't start in time is skipped. */
export function audioSequence(state: AudioSequence, event: SequenceEvent): AudioSequence {
  switch (event.type) {
    case 'start':
      return turnTo(0, { ...state, entries: event.entries });
    case 'found':
      if (event.turn !== state.turn) return state;
      // An entry without an address can't play, so it is skipped at once.
      if (!event.source && !state.isPaused) {
        return audioSequence(state, { type: 'end', turn: state.turn, how: 'failed' });
      }
      return {
        ...state,
        source: event.source,
        due: state.isPaused ? undefined : waitForStart(state),
      };
    case 'progress':
      return state.due ? { ...state, due: undefined } : state;
    case 'refusal':
      return state.isPaused || state.due ? state : { ...state, due: waitForStart(state) };
    case 'end':
      if (event.turn !== state.turn || state.isPaused) return state;
      return {
        ...turnTo(state.index + 1, state),
        ended: { address: state.entries[state.index], how: event.how },
      };
    case 'pause':
      return { ...state, isPaused: true, due: undefined };
    case 'stop':
      return turnTo(state.entries.length, state);
  }
}
