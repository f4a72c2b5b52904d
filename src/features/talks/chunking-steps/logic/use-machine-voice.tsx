import { useEffect, useRef } from 'react';

import { useAppState } from '#/hooks/app-state';
import { useDueEvent, type DueEvent } from '#/hooks/due-event';
import { usePauseRules } from '#/media/players/pause-rules';
import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';

interface Machine<Event> {
  /** The voice to play now. Each new object starts it again, even with the same address. */
  voice?: { audio: string };
  due?: DueEvent<Event>;
}

/**
 * Plays the voices of a state machine such as `lineQueue`, and sends it `spoken` at the end of each voice.
 * Also sends the machine's `due` event when the time has come. All of this pauses under a window or another
 * screen. With `audioRef`, a line can be played again, but not while the machine is speaking.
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
    /**
     * Set while another screen or another app is in front. Voices and `due` events then wait, and so must
     * everything that the caller starts without a press.
     */
    isHeld,
    audioRef,
    player: <WatchdogAudioPlayer ref={audioRef} />,
  };
}
