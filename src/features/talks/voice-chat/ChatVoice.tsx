import { useEffect, useRef } from 'react';

import { tellUnheard } from '#/media/tell-unheard';

import type { VoiceChat } from './types';
import { ChatAudioPlayer, type ChatAudioPlayerHandle } from './voice/ChatAudioPlayer';

interface Props {
  chat: VoiceChat;
  /** A voice that hasn't started after this many milliseconds counts as failed. */
  startLimit?: number;
  /** Called once per frame with the position in the voice, in seconds. */
  onPosition?: (seconds: number) => void;
}

/** Plays the chat's current voice, and reports its end to the chat. */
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
