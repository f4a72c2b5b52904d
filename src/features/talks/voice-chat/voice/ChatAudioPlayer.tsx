import { useEffect, useImperativeHandle, useRef, type ComponentProps, type Ref } from 'react';

import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';

export interface ChatAudioPlayerHandle extends Pick<
  WatchdogAudioPlayerHandle,
  'onPauseAndSaveStatusBefore' | 'onBackStatusBefore'
> {
  /** Plays a voice from its start. This interrupts any other voice, without calling `onStop` for it. */
  onPlayAudio: (source: { uri: string }) => void;
  onPause: () => void;
  /**
   * Call this with false while the learner speaks, so that no voice starts. One that is already playing
   * continues.
   */
  handleSetEnablePlay: (isEnabled: boolean) => void;
}

interface Props extends Pick<ComponentProps<typeof WatchdogAudioPlayer>, 'onPosition'> {
  ref?: Ref<ChatAudioPlayerHandle>;
  /** Called by every `onPlayAudio`, even while voices are disabled and nothing plays. */
  onPlay?: () => void;
  /** Called once for each voice that has ended, has failed or didn't start in time. */
  onStop?: (hasFailed: boolean) => void;
  /** A voice that hasn't started after this many milliseconds counts as failed. */
  startLimit?: number;
}

/** The player of the tutor's voice in a chat. */
export function ChatAudioPlayer({ ref, onPlay, onStop, startLimit, onPosition }: Props) {
  const player = useRef<WatchdogAudioPlayerHandle>(null);
  const isEnabled = useRef(true);

  // The newest callback. A voice lasts for seconds, and the chat may have changed by its end.
  const stopped = useRef(onStop);
  useEffect(() => {
    stopped.current = onStop;
  });

  useImperativeHandle(ref, () => ({
    onPlayAudio({ uri }) {
      onPlay?.();
      if (isEnabled.current)
        player.current?.handlePlay(uri, (hasFailed) => stopped.current?.(hasFailed));
    },
    onPause: () => player.current?.handlePause(),
    handleSetEnablePlay(isOn) {
      isEnabled.current = isOn;
    },
    onPauseAndSaveStatusBefore: () => player.current?.onPauseAndSaveStatusBefore(),
    onBackStatusBefore: () => player.current?.onBackStatusBefore(),
  }));

  return (
    <WatchdogAudioPlayer
      ref={player}
      startLimit={startLimit}
      afterError={0}
      onPosition={onPosition}
    />
  );
}
