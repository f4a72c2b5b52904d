import { useReducer } from 'react';

import {
  lineQueue,
  type LineQueue,
  type LineQueueEvent,
  type QueuedLine,
  type Waits,
} from './line-queue';
import { useMachineVoice } from './use-machine-voice';

/**
 * Shows a dialogue line by line, and lets each be heard: `run(lines)`, then draw `shown` and `player`.
 * What `useMachineVoice` tells comes along.
 */
export function useLineQueue<Line extends QueuedLine>(waits: Waits<Line>) {
  const [queue, send] = useReducer(
    (before: LineQueue<Line>, event: LineQueueEvent<Line>) => lineQueue(before, event, waits),
    { shown: [], coming: [], isRunning: false },
  );

  return {
    /** All lines so far, the oldest first. */
    shown: queue.shown,
    isRunning: queue.isRunning,
    /** Adds these lines to the shown ones. A queue that is running takes none. */
    run: (lines: readonly Line[]) => send({ type: 'run', lines }),
    ...useMachineVoice<LineQueueEvent<Line>>(queue, 'spoken', send),
  };
}
