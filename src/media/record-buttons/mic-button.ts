import type { DueEvent } from '#/hooks/due-event';

export interface MicButton {
  state:
    | 'hidden'
    | 'idle'
    /** The microphone is being opened. */
    | 'starting'
    /** Sound is coming in. */
    | 'recording'
    /** Stop was pressed too early: the recording goes on up to its least length. */
    | 'holding'
    /** Waits for the finished file. */
    | 'stopping';
  /** When the first sound came in, by the clock; before that, when the recording was started. */
  startedAt: number;
  due?: DueEvent<MicEvent>;
}

export type MicEvent =
  | { type: 'show' }
  | { type: 'start'; now: number; timeAutoStop?: number }
  | { type: 'sound'; now: number }
  | { type: 'pressStop'; now: number }
  | { type: 'stop' }
  | { type: 'end' };

/** A recording that a press stops holds at least this (ms): a word, and not a slip of the finger. */
const LEAST_LENGTH = 1500;

/** The learner reads first (ms). */
const SHOWN_AFTER = 1900;
/** Where there is nothing to read. */
const SHOWN_SOON = 100;

export const newButton = (isSleep: boolean): MicButton => ({
  state: 'hidden',
  startedAt: 0,
  due: { event: { type: 'show' }, after: isSleep ? SHOWN_AFTER : SHOWN_SOON },
});

const stopAfter = (after: number): DueEvent<MicEvent> => ({ event: { type: 'stop' }, after });

/** The microphone is the button's. */
export const isActive = ({ state }: MicButton) => state !== 'hidden' && state !== 'idle';

/** "end" follows the recorder: its file has come, or there is none. */
export function micButton(button: MicButton, event: MicEvent): MicButton {
  const { state, startedAt } = button;
  switch (event.type) {
    case 'show':
      return { state: 'idle', startedAt };
    case 'start': {
      if (state !== 'idle') return button;
      const { now, timeAutoStop } = event;
      return {
        state: 'starting',
        startedAt: now,
        due: timeAutoStop ? stopAfter(timeAutoStop) : undefined,
      };
    }
    case 'sound':
      if (state !== 'starting') return button;
      // Some headsets take seconds to open: the learner has all of the time from here on.
      return { state: 'recording', startedAt: event.now, due: button.due && { ...button.due } };
    case 'pressStop': {
      if (state !== 'recording') return button;
      const left = LEAST_LENGTH - (event.now - startedAt);
      return left > 0
        ? { state: 'holding', startedAt, due: stopAfter(left) }
        : { state: 'stopping', startedAt };
    }
    case 'stop':
      return isActive(button) && state !== 'stopping' ? { state: 'stopping', startedAt } : button;
    case 'end':
      return { state: 'idle', startedAt };
  }
}
