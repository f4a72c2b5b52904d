import { useEffect, useReducer, useRef } from 'react';

import { useAppState } from '#/hooks/app-state';
import { useDueEvent } from '#/hooks/due-event';
import { usePauseRules } from '#/media/players/pause-rules';
import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';

import {
  lineQueue,
  type LineQueue,
  type LineQueueEvent,
  type QueuedLine,
  type Waits,
} from './line-queue';

/**
 * Shows a dialogue line by line, and lets each be heard: `run(lines)`, then draw `shown` and `player`.
 * All of it stands still under another screen or a blocking window. `audioRef` plays a line again,
 * but not while the queue is speaking.
 */
export function useLineQueue<Line extends QueuedLine>(waits: Waits<Line>) {
  const [queue, send] = useReducer(
    (before: LineQueue<Line>, event: LineQueueEvent<Line>) => lineQueue(before, event, waits),
    { shown: [], coming: [], isRunning: false },
  );
  const { shown, isRunning, voice, due } = queue;

  const appState = useAppState();
  const isBlocked = usePauseRules();
  const isHeld = isBlocked || appState === 'inactive' || appState === 'background';
  useDueEvent(isHeld ? undefined : due, send);

  const audioRef = useRef<WatchdogAudioPlayerHandle>(null);
  useEffect(() => {
    if (voice) audioRef.current?.handlePlay(voice.audio, () => send('spoken'), true);
  }, [voice]);

  return {
    /** All lines so far, the oldest first. */
    shown,
    isRunning,
    /** Something lies above the step: what else goes by itself has to wait as well. */
    isHeld,
    /** Adds these lines to the shown ones. A queue that is running takes none. */
    run: (lines: readonly Line[]) => send({ type: 'run', lines }),
    audioRef,
    player: <WatchdogAudioPlayer ref={audioRef} isHeld={isHeld} />,
  };
}
