import type { DueEvent } from '#/hooks/due-event';

export interface QueuedLine {
  /** The address of its voice. */
  audio?: string;
}

/** All in milliseconds. */
export interface Waits<Line> {
  /** From the end of a line's voice, or from its appearance where it has none, to the next line. */
  afterLine: (line: Line) => number;
  /** What the last line gets in addition before the run is over. There may be no line at all. */
  afterLast?: (line?: Line) => number;
}

export interface LineQueue<Line> {
  /** All lines so far, the oldest first. */
  shown: readonly Line[];
  coming: readonly Line[];
  isRunning: boolean;
  /** What is to be heard now: a new value for each line, also where the voice is the same. */
  voice?: { audio: string };
  due?: DueEvent<'next'>;
}

export type LineQueueEvent<Line> = { type: 'run'; lines: readonly Line[] } | 'spoken' | 'next';

/** Shows lines one after another. Each stays until its voice has ended and its wait is over. */
export function lineQueue<Line extends QueuedLine>(
  state: LineQueue<Line>,
  event: LineQueueEvent<Line>,
  { afterLine, afterLast }: Waits<Line>,
): LineQueue<Line> {
  function waitAfter(line: Line | undefined, isLast: boolean): DueEvent<'next'> {
    const after = (line ? afterLine(line) : 0) + (isLast ? (afterLast?.(line) ?? 0) : 0);
    return { event: 'next', after };
  }

  function show([line, ...coming]: readonly Line[]): LineQueue<Line> {
    const shown = line ? [...state.shown, line] : state.shown;
    const next = { shown, coming, isRunning: true };
    return line?.audio
      ? { ...next, voice: { audio: line.audio } }
      : { ...next, due: waitAfter(line, coming.length === 0) };
  }

  if (event === 'spoken') {
    if (!state.voice) return state;
    const due = waitAfter(state.shown.at(-1), state.coming.length === 0);
    return { ...state, voice: undefined, due };
  }
  if (event === 'next') {
    if (state.coming.length) return show(state.coming);
    return { shown: state.shown, coming: [], isRunning: false };
  }
  return state.isRunning ? state : show(event.lines);
}
