import type { DueEvent } from '#/hooks/due-event';

/** Milliseconds between a player's error and the end of its play. */
const AFTER_ERROR = 500;

export type OnEnd = (hasFailed: boolean) => void;

export interface WatchdogState {
  /** Counts the plays: each begins at the start of its file, also when that is the same one. */
  play: number;
  path: string;
  onEnd?: OnEnd;
  /** Until the play has ended, no other may take its place. */
  isLocked: boolean;
  isPaused: boolean;
  wasPaused: boolean;
  stage: 'over' | 'starting' | 'running' | 'failed';
  /** How the last play ended: a new value with each end. */
  ended?: { onEnd?: OnEnd; hasFailed: boolean; isTooLate: boolean };
  /** Its first progress is due within a limit, or its end after an error. */
  due?: DueEvent<WatchdogEvent>;
}

export type WatchdogEvent =
  | { type: 'play'; path: string; onEnd?: OnEnd; isLocked: boolean }
  | { type: 'pause' }
  | { type: 'pauseForNow' }
  | { type: 'goBack' }
  | { type: 'progress' }
  | { type: 'error' }
  | { type: 'end' }
  | { type: 'tooLate' };

export const SILENT: WatchdogState = {
  play: 0,
  path: '',
  isLocked: false,
  isPaused: true,
  wasPaused: true,
  stage: 'over',
};

const finish = (state: WatchdogState, isTooLate = false): WatchdogState => ({
  ...state,
  isLocked: false,
  isPaused: true,
  stage: 'over',
  ended: { onEnd: state.onEnd, hasFailed: isTooLate || state.stage === 'failed', isTooLate },
});

function step(state: WatchdogState, event: WatchdogEvent): WatchdogState {
  const isOver = state.stage === 'over';
  switch (event.type) {
    case 'play': {
      if (state.isLocked) return state;
      const { path, onEnd, isLocked } = event;
      return {
        ...state,
        play: state.play + 1,
        path,
        onEnd,
        isLocked,
        isPaused: false,
        stage: 'starting',
      };
    }
    case 'pause':
      return { ...state, isPaused: true, wasPaused: true, isLocked: false };
    case 'pauseForNow':
      return { ...state, isPaused: true, wasPaused: state.isPaused };
    case 'goBack':
      return { ...state, isPaused: isOver || (state.isPaused && state.wasPaused) };
    case 'progress':
      return state.stage === 'starting' ? { ...state, stage: 'running' } : state;
    case 'error':
      return isOver ? state : { ...state, stage: 'failed' };
    case 'end':
    case 'tooLate':
      // A sound may come to its end just as it is paused: nobody waits for that one.
      return isOver || state.isPaused ? state : finish(state, event.type === 'tooLate');
  }
}

function dueOf(
  { stage, isPaused }: WatchdogState,
  limit: number,
  afterError: number,
): WatchdogState['due'] {
  if (isPaused) return undefined;
  if (stage === 'starting') return { event: { type: 'tooLate' }, after: limit };
  if (stage === 'failed') return { event: { type: 'end' }, after: afterError };
  return undefined;
}

/**
 * One sound at a time, of which each ends once, come what may. A sound that shows no progress within
 * the limit (ms) is given up.
 */
export function watchdog(
  state: WatchdogState,
  event: WatchdogEvent,
  limit: number,
  afterError = AFTER_ERROR,
): WatchdogState {
  const next = step(state, event);
  return next === state ? state : { ...next, due: dueOf(next, limit, afterError) };
}
