import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, type ReactNode } from 'react';

import type { VoiceChat } from './types';

interface Props {
  chat: VoiceChat;
  /** The record button. */
  children: ReactNode;
}

/** Takes the record button away, and its take with it, when another screen covers the chat. */
export function TakeHolder({ chat, children }: Props) {
  const isLeft = !useIsFocused() && chat.isRecording;

  const end = useEffectEvent(() => chat.setRecording(false));
  useEffect(() => {
    if (isLeft) end();
  }, [isLeft]);

  return isLeft ? null : children;
}
