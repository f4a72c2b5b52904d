import { useState } from 'react';

import type { ChatTone } from '#/components/chat/ChatControl';
import { BookmarkControl } from '#/features/study/study-lessons/BookmarkControl';

import type { ChatBubble } from '../chat-bubble';

interface Props {
  data: ChatBubble;
  /** Empty until the learner has asked for a translation. */
  translation: string;
  tone?: ChatTone;
  onSaved?: (sentence: string, isSaved: boolean) => void;
}

/** The button that adds a sentence of the chat to the learner's lesson sets, or removes it. */
export function SaveButton({ data, translation, tone = 'dark', onSaved }: Props) {
  const { title, audio, is_saved = false, separated_sentences: parts } = data;
  const [isSaved, setSaved] = useState(is_saved);
  const [record, setRecord] = useState(data);
  if (record !== data) {
    setRecord(data);
    setSaved(is_saved);
  }

  function mark(isIn: boolean) {
    // If only parts of the sentence were saved, the whole sentence isn't marked as saved.
    if (parts?.length) return;
    setSaved(isIn);
    onSaved?.(title, isIn);
  }

  return (
    <BookmarkControl
      tone={tone}
      sentence={title}
      meaning={translation}
      audio={audio}
      parts={parts}
      isSaved={isSaved}
      source="QUIBO_SUMMARY"
      onChange={mark}
    />
  );
}
