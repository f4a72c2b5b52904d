import { useEffect } from 'react';

import { useTimers } from './timers';

/** What a state machine wants to be told next, and after how many milliseconds. */
export interface DueEvent<Event> {
  event: Event;
  after: number;
}

/**
 * Sends the event when it is due. Leaving cancels it, and so does the machine's next state, but only
 * once that is drawn: a machine passes over an event that it no longer waits for.
 */
export function useDueEvent<Event>(due: DueEvent<Event> | undefined, send: (event: Event) => void) {
  const after = useTimers();
  useEffect(() => due && after(due.after, () => send(due.event)), [due, send, after]);
}
