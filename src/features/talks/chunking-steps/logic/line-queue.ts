import type { DueEvent } from '#/hooks/due-event';

export interface QueuedLine {
  /** The address of the line's voice. */
  audio?: string;
}

/** Pauses, in milliseconds. */
export interface Waits<Line> {
  /**
   * The pause between the end of a line's voice and the next line. Without a voice, it starts when the line
   * appears.
   */
  afterLine: (line: Line) => number;
  /** An additional pause after the last line. `line` is undefined if there were no lines. */
  afterLast?: (line?: Line) => number;
}

export interface LineQueue<Line> {
  /** All lines so far, oldest first. */
  shown: readonly Line[];
  coming: readonly Line[];
  isRunning: boolean;
  /** The voice to play now. Each new object starts it again, even with the same address. */
  voice?: { audio: string };
  due?: DueEvent<'next'>;
}

export type LineQueueEvent<Line> = { type: 'run'; lines: readonly Line[] } | 'spoken' | 'next';

/**
 * The reducer that shows lines one after another. The next line comes when the previous line's voice has
 * ended and the pause is over.
 */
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
