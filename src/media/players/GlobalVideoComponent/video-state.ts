import type { DueEvent } from '#/hooks/due-event';

/** The rule by which unused controls hide. */
export interface HidingRule {
  /** How often the controls are checked while they are visible, in milliseconds. */
  tick: number;
  /** The controls hide after this many checks in a row without a touch. */
  patience: number;
}

const AFTER_TWO_SECONDS: HidingRule = { tick: 1000, patience: 2 };
/**
 * Old Android phones need a new player to replay a video. They get it this many milliseconds after the end.
 */
const REST = 500;
/** The length of a jump, in seconds. */
const JUMP = 5;

export interface VideoState {
  isPaused: boolean;
  isMuted: boolean;
  /** True until the first picture is visible. */
  isLoading: boolean;
  /**
   * Set when something other than the controls pauses the video. The play button then replaces the loading
   * layer even before the first picture, because some players load no picture until they play.
   */
  isHeld: boolean;
  hasFailed: boolean;
  /** Both times are in seconds. The duration is 0 until it is known. */
  time: number;
  duration: number;
  areControlsShown: boolean;
  hiding: HidingRule;
  idleTicks: number;
  /** Set while the video waits to start by itself. */
  startDue?: DueEvent<VideoEvent>;
  tickDue?: DueEvent<VideoEvent>;
  /** The player's number. Increasing it mounts a new player. */
  build: number;
  /** Set while there is no player, until the next one is mounted. */
  buildDue?: DueEvent<VideoEvent>;
}

export type VideoEvent =
  | { type: 'newVideo' }
  | { type: 'load'; duration: number }
  | { type: 'loading'; isLoading: boolean }
  | { type: 'move'; time: number }
  | { type: 'jump'; time: number }
  | { type: 'fail' }
  /** Something other than the controls pauses the video. */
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

/**
 * The state of a new video. It starts by itself after `after` milliseconds, or at once if that is missing.
 */
export const startState = (after?: number, hiding = AFTER_TWO_SECONDS): VideoState => ({
  ...START,
  hiding,
  ...(after && { isPaused: true, startDue: { event: { type: 'start' }, after } }),
  // `Infinity` is too long for a timer. The video waits for a press instead.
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

/** Pauses or plays the video. A player that has failed can't be used any more, so playing replaces it. */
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
        // If the last video was paused only because it had failed, the next one plays.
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

/** Whether the loading layer covers the video. */
export const isWaiting = ({ isLoading, isHeld }: VideoState) => isLoading && !isHeld;

/** The target of a five-second jump, in seconds. */
export const jumpFrom = ({ time, duration }: VideoState, direction: 'back' | 'forward') =>
  direction === 'back' ? Math.max(time - JUMP, 0) : Math.min(time + JUMP, duration);

/** How much of the video has been played, from 0 to 1. */
export const playedShare = ({ time, duration }: VideoState) =>
  duration > 0 ? Math.min(time / duration, 1) : 0;
