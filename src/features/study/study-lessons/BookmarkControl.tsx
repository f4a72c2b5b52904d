import { useState } from 'react';

import { ChatControl, type ChatTone } from '#/components/chat/ChatControl';
import { useIsListening } from '#/platform/playback/one-voice';

import { saveSentence, type Saving } from './save-sentence';

interface Props extends Saving {
  tone?: ChatTone;
}

/**
 * A button that saves the sentence next to it to the learner's lesson sets. It is disabled while the
 * microphone is open, because the sheet that it opens would interrupt the learner.
 */
export function BookmarkControl({ tone, isSaved = false, ...sentence }: Props) {
  const [isLoading, setLoading] = useState(false);
  const isListening = useIsListening();

  return (
    <ChatControl
      tone={tone}
      icon="bookmark"
      label="Lưu câu"
      isOn={isSaved}
      isLoading={isLoading}
      isDisabled={isListening}
      onPress={() => saveSentence({ ...sentence, isSaved, onWaiting: setLoading })}
    />
  );
}
