/*
 * Connects the recorder to the voice chat: finished takes go to `chat.sendTake`, and recording
 * changes go to `chat.setRecording`. Recording is disabled while the chat is busy, finished or
 * holding a voice to play.
 */
import { useEffect, useRef } from 'react';

import type { VoiceChat } from '#/features/talks/voice-chat/types';
import {
  MicComponent2,
  type MicComponent2Handle,
} from '#/features/talks/voice-chat/voice/MicComponent2';

/** Records the learner's turns. It is locked while the bot speaks. */
export function MicComponentSale({ chat }: { chat: VoiceChat }) {
  const microphone = useRef<MicComponent2Handle>(null);
  // Compares with `false` strictly, because `null` is also possible and doesn't count as waiting.
  const isWaiting = chat.isReplyReceived === false;
  useEffect(() => microphone.current?.handleUpdateToastWaiting(isWaiting), [isWaiting]);

  return (
    <MicComponent2
      ref={microphone}
      hasEndSound
      isCounted={false}
      isDisable={chat.isBusy || chat.isFinished || !!chat.voice.audio}
      onStatusRecordingChange={chat.setRecording}
      onRecordFinish={chat.sendTake}
    />
  );
}
