import { SUBS } from '#/constants/media';
import type { SubtitleLine } from '#/media/subtitle-cards/follow';
import type { VideoState } from '#/platform/playback/embedded-video-messages';

/** A press leads from one to the next. */
export const MODES = [SUBS.ALL, SUBS.ENG, SUBS.VIE, SUBS.OFF] as const;

/** A line that is repeated plays once, and so often again. */
const REPLAYS = 2;
/** Milliseconds before a line's end at which it is over, so that the next one isn't heard. */
const MARGIN = 100;
/** So many positions can still be on their way to us, about a second, when the player is sent elsewhere. */
const LATE = 4;

/** How a learner watches a video, line by line. Positions are in seconds. */
export interface Watching {
  isPlaying: boolean;
  /** Whether it played when the learner last tapped it. */
  isChoose?: boolean;
  /** The player has been told to pause, and has not answered yet. */
  isStopping: boolean;
  /** What the player last told. */
  player?: VideoState;
  hasPicture: boolean;
  currentTime: number;
  /** 0 until it is known. */
  duration: number;
  /** Of `MODES`. */
  script: number;
  /** −1 before the first line; after the last one's repeats it is past that. */
  currentIndex: number;
  /** An arrow has led to the line: its card glides in. */
  isStep: boolean;
  isLoop: boolean;
  /** How often the current line has been played again. */
  count: number;
  /** The player is sent there, and has not arrived yet. */
  goal?: { from: number; to: number };
  /** Positions told since then that were not yet those of the goal. */
  late: number;
  /** How often the video has been watched to its end. */
  endings: number;
}

export type WatchingEvent =
  | { type: 'tap' | 'pause' | 'loop' | 'mode' }
  | { type: 'player'; state: VideoState }
  | { type: 'time'; currentTime: number; duration: number }
  | { type: 'seek'; to: number }
  | { type: 'step'; by: 1 | -1 }
  /** The learner's hand has brought a card into the middle. */
  | { type: 'land'; index: number };

/** What each part of the screen gets. */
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
});

/** When a line is over, in seconds. The video may end before it. */
const overAt = ({ end_time }: SubtitleLine, duration: number) =>
  (Math.min(end_time, duration * 1000 || Infinity) - MARGIN) / 1000;

/** Makes the line at a position current, or else the next one: a repeated line would pull it back. */
function findLine(state: Watching, lines: Lines): Watching {
  const next = lines.findIndex((line) => state.currentTime < overAt(line, state.duration));
  return { ...state, count: 0, isStep: false, currentIndex: next < 0 ? lines.length : next };
}

function playLine(state: Watching, lines: Lines, index: number): Watching {
  const line = lines[index];
  return line ? { ...seek(state, line.start_time / 1000), count: 0, currentIndex: index } : state;
}

/** Lets the current line follow the video or, where it is repeated, the video follow the line. */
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

/** What the player tells before it has arrived is a position from before. It may land a little beside. */
function move(state: Watching, currentTime: number, lines: Lines): Watching {
  const { goal, late } = state;
  const isBefore = goal && (goal.to < goal.from ? currentTime >= goal.from : currentTime < goal.to);
  if (isBefore && late < LATE) return { ...state, late: late + 1 };
  return follow({ ...state, currentTime, goal: undefined }, lines);
}

function end(state: Watching, lines: Lines): Watching {
  const last = move(state, state.duration, lines);
  // The last line is still to be repeated, or the learner has just gone back.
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
      // The keys of a headset stop a video, and let it go on.
      return {
        ...state,
        hasPicture: true,
        isStopping: false,
        isPlaying: before.isPlaying || before.player === 'paused',
      };
    case 'paused':
      // A learner who taps twice fast lets it play again before it has stopped.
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
      // Without subtitles no line has followed the video, and the old one would pull it back.
      return MODES[state.script] === SUBS.OFF && state.isLoop ? findLine(next, lines) : next;
    }
  }
}
