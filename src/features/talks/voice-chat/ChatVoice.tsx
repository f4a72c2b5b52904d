import { useEffect, useEffectEvent, useRef } from 'react';

import { tellUnheard } from '#/media/tell-unheard';

import type { VoiceChat } from './types';
import { ChatAudioPlayer, type ChatAudioPlayerHandle } from './voice/ChatAudioPlayer';

interface Props {
  chat: VoiceChat;
  /** Milliseconds in which a voice must start to play. */
  startLimit?: number;
  /** Hears once a frame how many seconds of the voice have been played. */
  onPosition?: (seconds: number) => void;
}

/** Lets the tutor's player do what the chat wants heard, and tells the chat of each end. */
export function ChatVoice({ chat, startLimit, onPosition }: Props) {
  const { audio, play, isPaused, isReplay } = chat.voice;
  const player = useRef<ChatAudioPlayerHandle>(null);

  const hold = useEffectEvent(() => {
    if (isPaused) player.current?.onPauseAndSaveStatusBefore();
    else player.current?.onBackStatusBefore();
  });

  useEffect(() => {
    if (audio) player.current?.onPlayAudio({ uri: audio });
    else player.current?.onPause();
    // What begins under a sheet waits for it to close.
    hold();
  }, [audio, play]);
  useEffect(() => hold(), [isPaused]);

  return (
    <ChatAudioPlayer
      ref={player}
      startLimit={startLimit}
      onStop={(hasFailed) => {
        if (isReplay) tellUnheard(hasFailed);
        chat.endVoice(play);
      }}
      onPosition={onPosition}
    />
  );
}
