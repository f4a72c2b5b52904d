import { BookmarkControl } from '#/features/study/study-lessons/BookmarkControl';

import type { ConversationMessage } from '../conversation';

interface Props {
  message: ConversationMessage;
  /** The message has got into the learner's lesson sets, or out of the last of them. */
  onChange: (isSaved: boolean) => void;
}

/** Puts what the bot has said into the learner's lesson sets, or takes it out. */
export function SaveControl({ message, onChange }: Props) {
  const { is_saved, separated_sentences: parts = [] } = message;
  // What was saved sentence by sentence can't be taken out as a whole.
  if (is_saved === undefined || (is_saved && parts.length)) return null;

  return (
    <BookmarkControl
      sentence={message.conversation_text}
      meaning={message.conversation_text_translated}
      audio={message.conversation_audio_url}
      parts={parts}
      isSaved={is_saved}
      source="COMMUNICATE_MINI_PRODUCE"
      onChange={onChange}
    />
  );
}
