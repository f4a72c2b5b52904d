import { useEffect, useRef } from 'react';

import { useAppState } from '#/hooks/app-state';
import { useDueEvent, type DueEvent } from '#/hooks/due-event';
import { usePauseRules } from '#/media/players/pause-rules';
import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';

interface Machine<Event> {
  /** What is to be heard now: a new value each time, also where the address is the same. */
  voice?: { audio: string };
  due?: DueEvent<Event>;
}

/**
 * Lets the learner hear what a state machine says, sends `spoken` at the end of each voice, and what is
 * due at its time. All of it stands still under another screen or a blocking window. `audioRef` plays a
 * line again, but not while the machine is speaking.
 */
export function useMachineVoice<Event>(
  { voice, due }: Machine<Event>,
  spoken: Event & string,
  send: (event: Event) => void,
) {
  const appState = useAppState();
  const isBlocked = usePauseRules();
  const isHeld = isBlocked || appState === 'inactive' || appState === 'background';
  useDueEvent(isHeld ? undefined : due, send);

  const audioRef = useRef<WatchdogAudioPlayerHandle>(null);
  useEffect(() => {
    if (voice) audioRef.current?.handlePlay(voice.audio, () => send(spoken), true);
  }, [voice, spoken, send]);

  return {
    /** Something lies above the chat: what else goes by itself has to wait as well. */
    isHeld,
    audioRef,
    player: <WatchdogAudioPlayer ref={audioRef} />,
  };
}
