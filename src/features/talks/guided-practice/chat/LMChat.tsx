import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { TranslateToggle } from '#/components/chat/ChatControl';
import { TypingDots } from '#/components/chat/ChatDots';
import { Avatar, WrapChat } from '#/features/talks/chunking-steps/chat/chat-row';
import { chatStyles } from '#/features/talks/chunking-steps/chat/chat-styles';
import {
  ChatMessage,
  type ChatMessageProps,
} from '#/features/talks/chunking-steps/chat/ChatMessage';
import {
  textToTranslate,
  useSentenceTranslation,
} from '#/features/talks/voice-chat/chat/use-translation';
import { ratioW } from '#/theme/scale';

interface Props extends Omit<
  ChatMessageProps,
  'url' | 'fixUrlAvatar' | 'textTranslate' | 'control'
> {
  /** The whole text, for the translation. Only needed if the bubble shows just a part of it. */
  textFull?: string;
  /** The tutor's picture. */
  avatarUrl?: string;
}

/** A message of the tutor or the learner. The tutor's messages can be played again and translated. */
export function LMChat({ textFull, avatarUrl, ...message }: Props) {
  const source = textToTranslate(textFull ?? message.text ?? '');
  const { translation, isShown, isLoading, toggle } = useSentenceTranslation(source);
  const translateButton = !message.isUser && !!source && (
    <TranslateToggle tone="white" isOn={isShown} isLoading={isLoading} onPress={toggle} />
  );
  return (
    <ChatMessage
      {...message}
      url={avatarUrl}
      textTranslate={isShown ? translation : ''}
      control={translateButton}
    />
  );
}

interface TypingProps {
  isUser?: boolean;
  avatarUrl?: string;
  bubbleStyle?: StyleProp<ViewStyle>;
}

/** A bubble with typing dots, in place of a text that is still loading. */
export const ChatTyping = ({ isUser = false, avatarUrl, bubbleStyle }: TypingProps) => (
  <WrapChat isUser={isUser}>
    <Avatar isUser={isUser} url={avatarUrl} />
    <View style={[chatStyles.wBody, isUser && chatStyles.wBgUser, bubbleStyle]}>
      <TypingDots isWhite={isUser} style={styles.dots} />
    </View>
  </WrapChat>
);

const styles = StyleSheet.create({
  dots: { width: ratioW(44), height: ratioW(22) },
});
