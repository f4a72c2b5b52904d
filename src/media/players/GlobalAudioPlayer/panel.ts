import type { DueEvent } from '#/hooks/due-event';

/** Milliseconds from the end until the seek line and the subtitles open. */
const OPEN_AFTER = 500;

export interface Panel {
  isPaused: boolean;
  /** Seconds; 0 until it is known. */
  duration: number;
  /** Seconds; where the audio or the knob is. */
  time: number;
  /** The subtitle line that shows. */
  line: number;
  /** The seek line can be used, and subtitles show. */
  isOpen: boolean;
  playDue?: DueEvent<PanelEvent>;
  openDue?: DueEvent<PanelEvent>;
}

export type PanelEvent =
  | { type: 'load'; duration: number }
  /** Without a line of its own (-1), a position keeps the one before. */
  | { type: 'move'; time: number; line: number }
  | { type: 'press' }
  | { type: 'play' }
  | { type: 'pause' }
  | { type: 'fail' }
  | { type: 'end' }
  | { type: 'open'; isActive: boolean };

interface Setup {
  /** Milliseconds until the audio plays by itself; without it, it waits for the learner. */
  playAfter?: number;
  isActive: boolean;
}

export const startPanel = ({ playAfter, isActive }: Setup): Panel => ({
  isPaused: true,
  duration: 0,
  time: 0,
  line: 0,
  isOpen: isActive,
  playDue: playAfter === undefined ? undefined : { event: { type: 'play' }, after: playAfter },
});

/** The audio panel's state. While it is locked, the end does not open the seek line. */
export function audioPanel(panel: Panel, event: PanelEvent, isLocked: boolean): Panel {
  switch (event.type) {
    case 'load':
      return { ...panel, duration: event.duration };
    case 'move':
      return { ...panel, time: event.time, line: event.line < 0 ? panel.line : event.line };
    // Once anybody has decided, the audio no longer starts by itself.
    case 'press': {
      const isNewStart = panel.isPaused && panel.time >= panel.duration;
      return {
        ...panel,
        isPaused: !panel.isPaused,
        time: isNewStart ? 0 : panel.time,
        playDue: undefined,
      };
    }
    case 'play':
      return { ...panel, isPaused: false, playDue: undefined };
    case 'pause':
      return { ...panel, isPaused: true, playDue: undefined };
    // The next press, or the start that is still due, tries again.
    case 'fail':
      return { ...panel, isPaused: true };
    case 'end':
      return {
        ...panel,
        isPaused: true,
        time: panel.duration,
        openDue: { event: { type: 'open', isActive: true }, after: OPEN_AFTER },
      };
    case 'open':
      return { ...panel, isOpen: event.isActive && !isLocked, openDue: undefined };
  }
}
