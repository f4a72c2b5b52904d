import { useEffect, useImperativeHandle, useRef, type ComponentProps, type Ref } from 'react';

import {
  WatchdogAudioPlayer,
  type WatchdogAudioPlayerHandle,
} from '#/media/players/WatchdogAudioPlayer';

export interface ChatAudioPlayerHandle extends Pick<
  WatchdogAudioPlayerHandle,
  'onPauseAndSaveStatusBefore' | 'onBackStatusBefore'
> {
  /** Plays a voice from its start, in place of the one before, whose end nobody hears of. */
  onPlayAudio: (source: { uri: string }) => void;
  onPause: () => void;
  /** False while the learner speaks: no voice begins. One that is playing goes on. */
  handleSetEnablePlay: (isEnabled: boolean) => void;
}

interface Props extends Pick<ComponentProps<typeof WatchdogAudioPlayer>, 'onPosition'> {
  ref?: Ref<ChatAudioPlayerHandle>;
  /** A voice is asked for, also while none may begin. */
  onPlay?: () => void;
  /** Once for every voice that has ended, failed, or did not start in time. */
  onStop?: (hasFailed: boolean) => void;
  /** Milliseconds. */
  startLimit?: number;
}

/** The tutor's voice in a chat. */
export function ChatAudioPlayer({ ref, onPlay, onStop, startLimit, onPosition }: Props) {
  const player = useRef<WatchdogAudioPlayerHandle>(null);
  const isEnabled = useRef(true);

  // A voice lasts for seconds: its end goes to the chat as that is by then.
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
