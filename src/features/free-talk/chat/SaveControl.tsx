import { ChatControl } from '#/components/chat/ChatControl';
import { popupAddWordRef, popupChoosePhraseRef } from '#/components/overlay-refs';
import type { ConversationMessage } from '#/features/study-requests/conversation';
import type { SavedSentences } from '#/features/study-requests/lesson-set-popups';

interface Props {
  message: ConversationMessage;
  /** The message has got into the learner's lesson sets, or out of the last of them. */
  onChange: () => void;
}

/** Puts what the bot has said into the learner's lesson sets, or takes it out. */
export function SaveControl({ message, onChange }: Props) {
  const { is_saved, separated_sentences: sentences = [] } = message;
  // What was saved sentence by sentence can't be taken out as a whole.
  if (is_saved === undefined || (is_saved && sentences.length)) return null;

  function onDone(reply?: SavedSentences) {
    if (Array.isArray(reply) || !reply?.is_sentence_remained) onChange();
  }

  const openSets = (chosen?: string[]) =>
    popupAddWordRef.current?.onShow(
      message.conversation_text,
      is_saved ? 'REMOVE_SENTENCE' : 'ADD_SENTENCE',
      message.conversation_text_translated,
      message.conversation_audio_url,
      'COMMUNICATE_MINI_PRODUCE',
      onDone,
      chosen,
    );

  function handlePress() {
    if (!sentences.length) openSets();
    else popupChoosePhraseRef.current?.handleShow({ data: sentences, handleNext: openSets });
  }

  return <ChatControl icon="bookmark" label="Lưu câu" isOn={is_saved} onPress={handlePress} />;
}
