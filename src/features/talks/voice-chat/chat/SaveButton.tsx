import { useState } from 'react';

import { ChatControl, type ChatTone } from '#/components/chat/ChatControl';
import { saveSentence } from '#/features/study/study/save-sentence';

import type { ChatItemProps } from './ChatItem';

interface Props extends Pick<ChatItemProps, 'data' | 'micRef'> {
  /** Empty until the learner has asked for it. */
  translation: string;
  tone?: ChatTone;
}

/** Puts a sentence of the chat into the learner's lesson sets, or takes it out. */
export function SaveButton({ data, micRef, translation, tone = 'dark' }: Props) {
  const { title, audio, is_saved = false, separated_sentences: parts } = data;
  const [isSaved, setSaved] = useState(is_saved);
  const [record, setRecord] = useState(data);
  if (record !== data) {
    setRecord(data);
    setSaved(is_saved);
  }

  function handlePress() {
    micRef?.current?.handleStopNow();
    saveSentence({
      sentence: title,
      meaning: translation,
      audio,
      parts,
      isSaved,
      source: 'QUIBO_SUMMARY',
      // Parts of a sentence say nothing about the whole.
      onChange: (isIn) => !parts?.length && setSaved(isIn),
    });
  }

  return (
    <ChatControl tone={tone} icon="bookmark" label="Lưu câu" isOn={isSaved} onPress={handlePress} />
  );
}
