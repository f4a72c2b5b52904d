import { SUBS } from '#/constants/media';
import type { SubtitleLine } from '#/media/subtitle-cards/follow';
import type { VideoState } from '#/platform/playback/embedded-video-messages';

/** The subtitle modes. Each press of the mode button switches to the next one. */
export const MODES = [SUBS.ALL, SUBS.ENG, SUBS.VIE, SUBS.OFF] as const;

/** How many times a repeated line is played again after the first time. */
const REPLAYS = 2;
/**
 * A repeated line is cut off this many milliseconds before its end, so that the start of the next one isn't
 * heard.
 */
const MARGIN = 100;
/**
 * After a jump, the player may still report positions from before it. At most this many reports are ignored
 * for that reason, which takes about a second.
 */
const LATE = 4;

/** The state of a video that the learner watches line by line. Positions are in seconds. */
export interface Watching {
  isPlaying: boolean;
  /** Whether the video was playing when the learner last tapped it. Absent before the first tap. */
  isChoose?: boolean;
  /** Whether the player was told to pause, and hasn't confirmed it yet. */
  isStopping: boolean;
  /** The state that the player reported last. */
  player?: VideoState;
  hasPicture: boolean;
  currentTime: number;
  /** 0 until it is known. */
  duration: number;
  /** The subtitle mode, as an index of `MODES`. */
  script: number;
  /** The index of the current line: −1 at first, and possibly `lines.length` after the last one. */
  currentIndex: number;
  /**
   * Whether the learner has reached the current line with an arrow. If so, its card slides in instead of
   * appearing at once.
   */
  isStep: boolean;
  isLoop: boolean;
  /** How many times the current line has been played again. */
  count: number;
  /** Set while the player is on its way to the position `to`. `from` is where it was before. */
  goal?: { from: number; to: number };
  /** How many old positions the player has reported since it was sent to `goal`. */
  late: number;
  /**
   * Whether the player has begun to play since it was sent to `goal`. It interrupts the video while it jumps,
   * so by then it has arrived.
   */
  hasJumped: boolean;
  /** How many times the video has been watched to its end. */
  endings: number;
}

export type WatchingEvent =
  | { type: 'tap' | 'pause' | 'loop' | 'mode' }
  | { type: 'player'; state: VideoState }
  | { type: 'time'; currentTime: number; duration: number }
  | { type: 'seek'; to: number }
  | { type: 'step'; by: 1 | -1 }
  /** The learner's swipe has ended at this card. */
  | { type: 'land'; index: number };

/** The props that the controls and the lines below the video share. */
export interface PartProps {
  state: Watching;
  send: (event: WatchingEvent) => void;
}

export const openVideo = (isPlaying: boolean): Watching => ({
  isPlaying,
  isStopping: false,
  hasPicture: false,
  currentTime: 0,
  duration: 0,
  script: 0,
  currentIndex: -1,
  isStep: false,
  isLoop: false,
  count: 0,
  late: 0,
  hasJumped: false,
  endings: 0,
});

export const isLoading = ({ isPlaying, hasPicture }: Watching) => isPlaying && !hasPicture;

const stop = (state: Watching): Watching => ({ ...state, isPlaying: false, isStopping: true });

type Lines = readonly SubtitleLine[];

const seek = (state: Watching, to: number): Watching => ({
  ...state,
  currentTime: to,
  goal: { from: state.goal?.from ?? state.currentTime, to },
  late: 0,
  hasJumped: false,
});

/**
 * The position at which a line counts as over, in seconds. It is always before the end of the video, even if
 * the line's `end_time` isn't.
 */
const overAt = ({ end_time }: SubtitleLine, duration: number) =>
  (Math.min(end_time, duration * 1000 || Infinity) - MARGIN) / 1000;

/**
 * Finds the current line after a jump. Between two lines, the next one counts as current, because repeating
 * the previous one would make the video jump back.
 */
function findLine(state: Watching, lines: Lines): Watching {
  const next = lines.findIndex((line) => state.currentTime < overAt(line, state.duration));
  return { ...state, count: 0, isStep: false, currentIndex: next < 0 ? lines.length : next };
}

function playLine(state: Watching, lines: Lines, index: number): Watching {
  const line = lines[index];
  return line ? { ...seek(state, line.start_time / 1000), count: 0, currentIndex: index } : state;
}

/**
 * Updates the current line to match the video's position. In repeat mode, sends the video back at the end of
 * each line until the line has been played three times.
 */
function follow(state: Watching, lines: Lines): Watching {
  const { currentTime, currentIndex, duration, count, isLoop } = state;
  if (MODES[state.script] === SUBS.OFF) return state;
  if (!isLoop || currentIndex < 0) {
    const time = currentTime * 1000;
    const spoken = lines.findIndex(
      ({ start_time, end_time }) => start_time < time && time < end_time,
    );
    return spoken < 0 || spoken === currentIndex
      ? state
      : { ...state, currentIndex: spoken, isStep: false };
  }
  const line = lines[currentIndex];
  if (!line || currentTime <= overAt(line, duration)) return state;
  return count < REPLAYS
    ? { ...seek(state, line.start_time / 1000), count: count + 1 }
    : { ...state, currentIndex: currentIndex + 1, isStep: false, count: 0 };
}

/**
 * Handles a position that the player reports. After a jump, the first few reports are ignored if they seem
 * to be from before it. Later ones are accepted, because the player may have landed slightly beside its
 * target.
 */
function move(state: Watching, currentTime: number, lines: Lines): Watching {
  const { goal, late } = state;
  const isBefore = goal && (goal.to < goal.from ? currentTime >= goal.from : currentTime < goal.to);
  if (isBefore && late < LATE) return { ...state, late: late + 1 };
  return follow({ ...state, currentTime, goal: undefined }, lines);
}

function end(state: Watching, lines: Lines): Watching {
  const { duration, hasJumped, goal } = state;
  const last = move({ ...state, goal: hasJumped ? undefined : goal }, duration, lines);
  // A new jump means that the video isn't over: the last line has to be repeated, or the learner has just
  // gone back.
  if (last.goal) return { ...last, isPlaying: true };
  return {
    ...seek(stop(last), 0),
    script: 0,
    currentIndex: 0,
    isStep: false,
    count: 0,
    endings: last.endings + 1,
  };
}

function hear(before: Watching, player: VideoState, lines: Lines): Watching {
  const state = { ...before, player };
  switch (player) {
    case 'unstarted':
      return { ...state, hasPicture: false };
    case 'playing':
      // If a paused video plays again without a tap, the learner has pressed a headset's key.
      return {
        ...state,
        hasPicture: true,
        isStopping: false,
        isPlaying: before.isPlaying || before.player === 'paused',
        hasJumped: true,
      };
    case 'paused':
      // After two fast taps, the pause from the first one is reported late. The video should then keep
      // playing.
      return { ...state, isStopping: false, isPlaying: before.isPlaying && before.isStopping };
    case 'ended':
      return end(state, lines);
    default:
      return state;
  }
}

export function watch(state: Watching, event: WatchingEvent, lines: Lines): Watching {
  const { isPlaying, currentIndex } = state;
  switch (event.type) {
    case 'tap': {
      const next = { ...state, isChoose: isPlaying };
      return isPlaying && !isLoading(state) ? stop(next) : { ...next, isPlaying: true };
    }
    case 'pause':
      return stop(state);
    case 'player':
      return hear(state, event.state, lines);
    case 'time': {
      const next = { ...state, duration: event.duration || state.duration };
      return isPlaying ? move(next, event.currentTime, lines) : next;
    }
    case 'seek':
      return findLine(seek(state, event.to), lines);
    case 'step': {
      if (currentIndex < 0 || currentIndex + event.by > lines.length) return state;
      const index = Math.min(Math.max(currentIndex + event.by, 0), lines.length - 1);
      return { ...playLine(state, lines, index), isStep: true };
    }
    case 'land': {
      const next = { ...state, isPlaying: true };
      return event.index === currentIndex ? next : playLine(next, lines, event.index);
    }
    case 'loop':
      return { ...state, isLoop: !state.isLoop };
    case 'mode': {
      const next = { ...state, script: (state.script + 1) % MODES.length };
      // While the subtitles were off, the current line didn't follow the video. Repeating that line now
      // would make the video jump back.
      return MODES[state.script] === SUBS.OFF && state.isLoop ? findLine(next, lines) : next;
    }
  }
}
