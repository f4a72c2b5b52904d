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
 * Shows a dialogue line by line, each with its voice: call `run(lines)`, and render `shown` and `player`.
 * Also returns everything that `useMachineVoice` returns.
 */
export function useLineQueue<Line extends QueuedLine>(waits: Waits<Line>) {
  const [queue, send] = useReducer(
    (before: LineQueue<Line>, event: LineQueueEvent<Line>) => lineQueue(before, event, waits),
    { shown: [], coming: [], isRunning: false },
  );

  return {
    /** All lines so far, oldest first. */
    shown: queue.shown,
    isRunning: queue.isRunning,
    /** Adds these lines to the shown ones, one by one. Does nothing while the queue is still running. */
    run: (lines: readonly Line[]) => send({ type: 'run', lines }),
    ...useMachineVoice<LineQueueEvent<Line>>(queue, 'spoken', send),
  };
}
