import { useEffect } from 'react';

import { useTimers } from './timers';

/** The event that a state machine needs next, and in how many milliseconds. */
export interface DueEvent<Event> {
  event: Event;
  after: number;
}

/**
 * Sends `due.event` after `due.after` milliseconds. The timer is cancelled when `due` changes or the
 * component unmounts. The event can still arrive after the state has changed but before the next render, so
 * the state machine must ignore events that it no longer expects.
 */
export function useDueEvent<Event>(due: DueEvent<Event> | undefined, send: (event: Event) => void) {
  const after = useTimers();
  useEffect(() => due && after(due.after, () => send(due.event)), [due, send, after]);
}
