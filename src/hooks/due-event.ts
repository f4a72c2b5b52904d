import { useEffect } from 'react';

import { useTimers } from './timers';

/** The event that a state machine needs next, and in how many milliseconds. */
export interface DueEvent<Event> {
  event: Event;
  after: number;
}

/**
 * Sends the event to its state machine after the delay. The timer is cancelled when the component unmounts
 * or renders the machine's next state. The event can still arrive between a change of the state and that
 * render, so the machine must ignore events that it no longer waits for.
 */
export function useDueEvent<Event>(due: DueEvent<Event> | undefined, send: (event: Event) => void) {
  const after = useTimers();
  useEffect(() => due && after(due.after, () => send(due.event)), [due, send, after]);
}
