import type { DueEvent } from '#/hooks/due-event';

/** Milliseconds from a player's error until the end of the sound is reported. */
const AFTER_ERROR = 500;

export interface WatchdogRules {
  /** How long a sound may take to start, in milliseconds. With `Infinity`, only an error ends the wait. */
  startLimit: number;
  /** Replaces `AFTER_ERROR`. */
  afterError?: number;
  /**
   * Set this to go on without a sound that takes too long to start, but to play it once it has loaded. Its
   * end is then reported when the time is up, and not again.
   */
  playsLate?: boolean;
}

export type OnEnd = (hasFailed: boolean) => void;

export interface WatchdogState {
  /** Counts the sounds that were played, so that playing the same file again starts it over. */
  play: number;
  path: string;
  onEnd?: OnEnd;
  /** While true, no other sound can replace this one. */
  isLocked: boolean;
  isPaused: boolean;
  wasPaused: boolean;
  stage: 'over' | 'starting' | 'running' | 'failed';
  /** How the last sound ended. Each end creates a new object, so that the player notices and reports it. */
  ended?: { onEnd?: OnEnd; hasFailed: boolean; isTooLate: boolean };
  /** The next timed event: it gives up a sound that doesn't start, or ends one that has failed. */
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
  | { type: 'tooLate' }
  | { type: 'late' };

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
      // A player may still report the end of a sound that has just been paused. That report is ignored.
      return isOver || state.isPaused ? state : finish(state, event.type === 'tooLate');
    case 'late':
      if (state.stage !== 'starting' || state.isPaused) return state;
      // The sound stays on, but its end has now been reported.
      return { ...finish(state, true), onEnd: undefined, isPaused: false, stage: 'running' };
  }
}

function dueOf(
  { stage, isPaused }: WatchdogState,
  { startLimit, afterError = AFTER_ERROR, playsLate }: WatchdogRules,
): WatchdogState['due'] {
  if (isPaused) return undefined;
  if (stage === 'starting' && startLimit < Infinity) {
    return { event: { type: playsLate ? 'late' : 'tooLate' }, after: startLimit };
  }
  if (stage === 'failed') return { event: { type: 'end' }, after: afterError };
  return undefined;
}

/**
 * The reducer of a player that plays one sound at a time and reports its end, even if the sound fails or
 * doesn't start.
 */
export function watchdog(
  state: WatchdogState,
  event: WatchdogEvent,
  rules: WatchdogRules,
): WatchdogState {
  const next = step(state, event);
  return next === state ? state : { ...next, due: dueOf(next, rules) };
}
