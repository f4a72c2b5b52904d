import { ChatMessage, type ChatMessageProps } from './ChatMessage';
import { useTranslateToggle } from './use-translate-toggle';

interface Props extends Omit<ChatMessageProps, 'url' | 'fixUrlAvatar' | 'textTranslate'> {
  /** The picture of the line's speaker. On the right side, it replaces the learner's own picture. */
  avatar?: string;
  /** The text to translate, if it isn't the one that is shown. */
  textToTranslate?: string;
  /** The step's name in analytics. */
  screen?: string;
}

/** A line of a written dialogue, which can be heard again and translated. */
export function ChunkingChat({
  avatar,
  textToTranslate,
  screen = 'start_conversation',
  ...message
}: Props) {
  const { textTranslate, translateButton } = useTranslateToggle(
    textToTranslate ?? message.text ?? '',
    screen,
  );
  return (
    <ChatMessage
      {...message}
      isPale
      fixUrlAvatar={avatar}
      textTranslate={textTranslate}
      control={translateButton}
    />
  );
}
