import { useImperativeHandle, useRef, type Ref } from 'react';

import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';

/**
 * If a narration doesn't start within this many milliseconds, the next line follows. A line without a
 * narration is followed by the next one after the same time.
 */
const START_LIMIT = 2000;

export interface AudioSpeakHandle {
  handlePlaySound: (address?: string) => void;
}

interface Props {
  ref: Ref<AudioSpeakHandle>;
  /** Called once when a sound has ended, has failed or is missing, unless another sound has replaced it. */
  onPlayFinish: () => void;
}

/** The narrator's voice. It pauses while a window covers the lesson. */
export function AudioSpeak({ ref, onPlayFinish }: Props) {
  const player = useRef<WatchdogAudioPlayerHandle>(null);

  useImperativeHandle(ref, () => ({
    handlePlaySound: (address) => player.current?.handlePlay(address ?? '', onPlayFinish),
  }));

  return <WatchdogAudioPlayer ref={player} startLimit={START_LIMIT} afterError={0} />;
}
