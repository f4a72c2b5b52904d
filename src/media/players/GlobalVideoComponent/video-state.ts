import type { DueEvent } from '#/hooks/due-event';

/** When the controls hide. */
export interface HidingRule {
  /** While they show, the learner is looked after this often (ms). */
  tick: number;
  /** So many ticks without a touch of them, and they hide. */
  patience: number;
}

const AFTER_TWO_SECONDS: HidingRule = { tick: 1000, patience: 2 };
/** Milliseconds that an old phone needs between one player and the next. */
const REST = 500;
/** Seconds. */
const JUMP = 5;

export interface VideoState {
  isPaused: boolean;
  isMuted: boolean;
  /** Its first picture has not come yet. */
  isLoading: boolean;
  /**
   * Silenced by something else than the controls. Some players load no picture before they play, so
   * nobody may wait for one then: the play button shows.
   */
  isHeld: boolean;
  hasFailed: boolean;
  /** Seconds; the duration is 0 until it is known. */
  time: number;
  duration: number;
  areControlsShown: boolean;
  hiding: HidingRule;
  idleTicks: number;
  /** It waits before it plays by itself. */
  startDue?: DueEvent<VideoEvent>;
  tickDue?: DueEvent<VideoEvent>;
  /** Counts the players: another number is another player. */
  build: number;
  /** Until then there is none. */
  buildDue?: DueEvent<VideoEvent>;
}

export type VideoEvent =
  | { type: 'newVideo' }
  | { type: 'load'; duration: number }
  | { type: 'loading'; isLoading: boolean }
  | { type: 'move'; time: number }
  | { type: 'jump'; time: number }
  | { type: 'fail' }
  /** Silenced by something else than the controls. */
  | { type: 'hold' }
  | { type: 'start' }
  | { type: 'pause'; isPaused: boolean; showsControls: boolean }
  | { type: 'startOver'; isPaused: boolean; isMuted: boolean }
  | { type: 'wearOut' }
  | { type: 'build' }
  | { type: 'showControls'; isShown: boolean }
  | { type: 'use' }
  | { type: 'tick' };

const START: VideoState = {
  isPaused: false,
  isMuted: false,
  isLoading: true,
  isHeld: false,
  hasFailed: false,
  time: 0,
  duration: 0,
  areControlsShown: false,
  hiding: AFTER_TWO_SECONDS,
  idleTicks: 0,
  build: 0,
};

/** A video that plays by itself after so many milliseconds. */
export const startState = (after?: number, hiding = AFTER_TWO_SECONDS): VideoState => ({
  ...START,
  hiding,
  ...(after && { isPaused: true, startDue: { event: { type: 'start' }, after } }),
  // No timer waits that long.
  ...(after === Infinity && { isHeld: true, startDue: undefined }),
});

const nextTick = ({ hiding }: VideoState): DueEvent<VideoEvent> => ({
  event: { type: 'tick' },
  after: hiding.tick,
});

function showControls(state: VideoState, isShown: boolean): VideoState {
  if (isShown === state.areControlsShown) return state;
  return { ...state, areControlsShown: isShown, tickDue: isShown ? nextTick(state) : undefined };
}

/** A player that has failed is of no more use: playing on takes another one. */
function setPaused(before: VideoState, isPaused: boolean): VideoState {
  const state = { ...before, isPaused, startDue: undefined };
  if (isPaused) return state;
  const next = { ...state, isHeld: false };
  return state.hasFailed
    ? { ...next, hasFailed: false, isLoading: true, build: state.build + 1 }
    : next;
}

export function videoState(state: VideoState, event: VideoEvent): VideoState {
  switch (event.type) {
    case 'newVideo':
      return {
        ...state,
        isLoading: true,
        isHeld: false,
        // One that could not be played says nothing about the next.
        isPaused: state.isPaused && !state.hasFailed,
        hasFailed: false,
        time: 0,
        duration: 0,
      };
    case 'load':
      return { ...state, duration: event.duration };
    case 'loading':
      return { ...state, isLoading: event.isLoading, isHeld: false };
    case 'move':
      return { ...state, time: event.time };
    case 'jump':
      return { ...showControls(state, true), time: event.time, idleTicks: 0 };
    case 'fail':
      return { ...setPaused(state, true), hasFailed: true, isHeld: true };
    case 'hold':
      return { ...setPaused(state, true), isHeld: true };
    case 'start':
      return setPaused(state, false);
    case 'pause': {
      const next = { ...setPaused(state, event.isPaused), isMuted: false, idleTicks: 0 };
      return event.showsControls ? showControls(next, true) : next;
    }
    case 'startOver': {
      const next = { ...setPaused(state, event.isPaused), isMuted: event.isMuted, idleTicks: 0 };
      return { ...showControls(next, true), time: 0 };
    }
    case 'wearOut':
      return { ...state, buildDue: { event: { type: 'build' }, after: REST } };
    case 'build':
      return { ...state, buildDue: undefined, build: state.build + 1 };
    case 'showControls':
      return showControls(state, event.isShown);
    case 'use':
      return { ...state, idleTicks: 0 };
    case 'tick': {
      const idleTicks = state.idleTicks + 1;
      return idleTicks < state.hiding.patience
        ? { ...state, idleTicks, tickDue: nextTick(state) }
        : { ...showControls(state, false), idleTicks: 0 };
    }
  }
}

/** The loading layer covers everything. */
export const isWaiting = ({ isLoading, isHeld }: VideoState) => isLoading && !isHeld;

/** Where a jump of five seconds leads. */
export const jumpFrom = ({ time, duration }: VideoState, direction: 'back' | 'forward') =>
  direction === 'back' ? Math.max(time - JUMP, 0) : Math.min(time + JUMP, duration);

/** The played part of the whole, from 0 to 1. */
export const playedShare = ({ time, duration }: VideoState) =>
  duration > 0 ? Math.min(time / duration, 1) : 0;
