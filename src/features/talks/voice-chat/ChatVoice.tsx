import { useEffect, useRef } from 'react';

import { tellUnheard } from '#/media/tell-unheard';

import type { VoiceChat } from './types';
import { ChatAudioPlayer, type ChatAudioPlayerHandle } from './voice/ChatAudioPlayer';

interface Props {
  chat: VoiceChat;
  /** How long a voice may take to start playing, in milliseconds. */
  startLimit?: number;
  /** Called once per frame with the position in the voice, in seconds. */
  onPosition?: (seconds: number) => void;
}

/** Plays the voices that the chat wants to be heard, and reports the end of each to the chat. */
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
