import { useImperativeHandle, useRef, type Ref } from 'react';

import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';

/** Milliseconds in which a narration must start. A line without one stands alone for so long. */
const START_LIMIT = 2000;

export interface AudioSpeakHandle {
  handlePlaySound: (address?: string) => void;
}

interface Props {
  ref: Ref<AudioSpeakHandle>;
  /** Once for each sound that no other has replaced, also for one that is missing or fails. */
  onPlayFinish: () => void;
}

/** The narrator's voice. It waits while the lesson does. */
export function AudioSpeak({ ref, onPlayFinish }: Props) {
  const player = useRef<WatchdogAudioPlayerHandle>(null);

  useImperativeHandle(ref, () => ({
    handlePlaySound: (address) => player.current?.handlePlay(address ?? '', onPlayFinish),
  }));

  return <WatchdogAudioPlayer ref={player} startLimit={START_LIMIT} afterError={0} />;
}
