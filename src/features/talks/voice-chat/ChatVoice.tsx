import { useEffect, useRef } from 'react';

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
  const { audio, play, isReplay } = chat.voice;
  const player = useRef<ChatAudioPlayerHandle>(null);

  useEffect(() => {
    if (audio) player.current?.onPlayAudio({ uri: audio });
    else player.current?.onPause();
  }, [audio, play]);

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
