import type { DueEvent } from '#/hooks/due-event';

export interface MicButton {
  state:
    | 'hidden'
    | 'idle'
    /** The microphone is being opened. */
    | 'starting'
    /** Sound is coming in. */
    | 'recording'
    /** Stop was pressed too early: the recording continues up to its minimum length. */
    | 'holding'
    /** The recording has ended, and its file is awaited. */
    | 'stopping';
  /** A timestamp: when the first sound came in or, until then, when the recording was started. */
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

/**
 * The minimum length of a recording that the learner stops, in milliseconds. If they press stop earlier,
 * perhaps by mistake, the recording continues until then.
 */
const LEAST_LENGTH = 1500;

/** How long the button stays hidden while the learner reads, in milliseconds. */
const SHOWN_AFTER = 1900;
/** How long the button stays hidden when there is nothing to read, in milliseconds. */
const SHOWN_SOON = 100;

export const newButton = (isSleep: boolean): MicButton => ({
  state: 'hidden',
  startedAt: 0,
  due: { event: { type: 'show' }, after: isSleep ? SHOWN_AFTER : SHOWN_SOON },
});

const stopAfter = (after: number): DueEvent<MicEvent> => ({ event: { type: 'stop' }, after });

/** Whether the button is using the microphone. */
export const isActive = ({ state }: MicButton) => state !== 'hidden' && state !== 'idle';

/**
 * The reducer of a record button. The event "end" means that the recorder has finished, with or without a
 * file.
 */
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
      // Restarts the timer for the automatic stop. Some headsets take seconds to open, and the learner
      // should still get the full time.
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
