import type { DueEvent } from '#/hooks/due-event';

/** The seek line and the subtitles open this many milliseconds after the end of the audio. */
const OPEN_AFTER = 500;

export interface Panel {
  isPaused: boolean;
  /** In seconds; 0 until it is known. */
  duration: number;
  /** The position of the audio or, during a drag, of the knob. In seconds. */
  time: number;
  /** The index of the subtitle line that is shown. */
  line: number;
  /** Whether the learner can seek and sees the subtitles. */
  isOpen: boolean;
  playDue?: DueEvent<PanelEvent>;
  openDue?: DueEvent<PanelEvent>;
}

export type PanelEvent =
  | { type: 'load'; duration: number }
  /** A `line` of -1 means that no subtitle belongs to this position. The last one then stays. */
  | { type: 'move'; time: number; line: number }
  | { type: 'press' }
  | { type: 'play' }
  | { type: 'pause' }
  | { type: 'fail' }
  | { type: 'end' }
  | { type: 'open'; isActive: boolean };

interface Setup {
  /** Milliseconds until the audio plays by itself. If absent, it waits for a press. */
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

/** The reducer of the audio panel. While `isLocked` is set, nothing opens the seek line. */
export function audioPanel(panel: Panel, event: PanelEvent, isLocked: boolean): Panel {
  switch (event.type) {
    case 'load':
      return { ...panel, duration: event.duration };
    case 'move':
      return { ...panel, time: event.time, line: event.line < 0 ? panel.line : event.line };
    // These three events also cancel the automatic start.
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
    // If the automatic start is still to come, it tries the audio again. So does the next press.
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
