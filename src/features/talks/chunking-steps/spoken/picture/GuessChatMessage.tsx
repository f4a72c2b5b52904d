import { ChatMessage, type ChatMessageProps } from '../../chat/ChatMessage';
import { useTranslateToggle } from '../../chat/use-translate-toggle';

interface Props extends Pick<ChatMessageProps, 'isUser' | 'text' | 'audio' | 'audioRef'> {
  avatarUrl?: string;
}

/** A message of the learner or the character. The character's messages can be heard again and translated. */
export function GuessChatMessage({ avatarUrl, ...message }: Props) {
  const { textTranslate, translateButton } = useTranslateToggle(
    message.text ?? '',
    'guessing_image',
  );
  return (
    <ChatMessage
      {...message}
      url={avatarUrl}
      textTranslate={textTranslate}
      control={!message.isUser && translateButton}
    />
  );
}
