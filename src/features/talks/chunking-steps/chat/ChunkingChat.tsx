import { ChatMessage, type ChatMessageProps } from './ChatMessage';
import { useTranslateToggle } from './use-translate-toggle';

interface Props extends Omit<ChatMessageProps, 'url' | 'fixUrlAvatar' | 'textTranslate'> {
  /** Of the line's own speaker, on either side. */
  avatar?: string;
  /** Where that isn't what is shown. */
  textToTranslate?: string;
  /** What analytics call the step. */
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
