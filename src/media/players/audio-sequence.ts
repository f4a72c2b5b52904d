import type { DueEvent } from '#/hooks/due-event';

/** Milliseconds in which a sound must start to play. */
const START_LIMIT = 5000;

export type Address = string | null | undefined;

export interface AudioSequence {
  entries: readonly Address[];
  /** Of the entry whose turn it is; -1 when there is none. */
  index: number;
  /** Counts the turns: each has a player of its own, also when an entry comes twice. */
  turn: number;
  /** What the player can play of the entry, once that is known. */
  source?: Address;
  isPaused: boolean;
  /** How the last turn ended: a new value each time. */
  ended?: { address: Address; how: Ending };
  due?: DueEvent<SequenceEvent>;
}

type Ending = 'played' | 'failed' | 'tooLate';

export type SequenceEvent =
  | { type: 'start'; entries: readonly Address[] }
  | { type: 'found'; turn: number; source: Address }
  | { type: 'progress' }
  /** The browser keeps it silent. */
  | { type: 'refusal' }
  | { type: 'end'; turn: number; how: Ending }
  | { type: 'pause' }
  | { type: 'stop' };

export const SILENCE: AudioSequence = { entries: [], index: -1, turn: 0, isPaused: true };

/** The turn of an entry, or silence when there is no such entry. */
function turnTo(index: number, { entries, turn }: AudioSequence): AudioSequence {
  const isOver = index >= entries.length;
  return { entries, index: isOver ? -1 : index, turn: turn + 1, isPaused: isOver };
}

const waitForStart = ({ turn }: AudioSequence): AudioSequence['due'] => ({
  event: { type: 'end', turn, how: 'tooLate' },
  after: START_LIMIT,
});

/** Sounds one after the other. One that does not start in time is passed over. */
export function audioSequence(state: AudioSequence, event: SequenceEvent): AudioSequence {
  switch (event.type) {
    case 'start':
      return turnTo(0, { ...state, entries: event.entries });
    case 'found':
      if (event.turn !== state.turn) return state;
      // Nothing would ever begin.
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
