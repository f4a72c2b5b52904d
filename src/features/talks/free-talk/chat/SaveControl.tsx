import { BookmarkControl } from '#/features/study/study-lessons/BookmarkControl';

import type { ConversationMessage } from '../conversation';

interface Props {
  message: ConversationMessage;
  /**
   * Called when the message has been added to a lesson set, or removed from the last set that contained it.
   */
  onChange: (isSaved: boolean) => void;
}

/** A bookmark that saves a message of the bot in the learner's lesson sets, or removes it from them. */
export function SaveControl({ message, onChange }: Props) {
  const { is_saved, separated_sentences: parts = [] } = message;
  // A message whose sentences were saved one by one can't be removed as a whole, so it has no bookmark.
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
