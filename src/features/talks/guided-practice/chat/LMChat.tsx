import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { TranslateToggle } from '#/components/chat/ChatControl';
import { TypingDots } from '#/components/chat/ChatDots';
import { Avatar, WrapChat } from '#/features/talks/chunking-steps/chat/chat-row';
import { chatStyles } from '#/features/talks/chunking-steps/chat/chat-styles';
import { ChatText, type ChatTextProps } from '#/features/talks/chunking-steps/chat/ChatText';
import {
  textToTranslate,
  useSentenceTranslation,
} from '#/features/talks/voice-chat/chat/use-translation';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

interface Props extends Omit<
  ChatTextProps,
  'textStyle' | 'textTranslate' | 'isAlwaysShowButtonAudio'
> {
  /** Proposes what to say. */
  isSuggest?: boolean;
  /** The whole text, where the bubble shows only parts of it. */
  textFull?: string;
  /** The tutor's picture. */
  avatarUrl?: string;
  bubbleStyle?: StyleProp<ViewStyle>;
  /** Stands under the text. */
  children?: ReactNode;
}

/** What the tutor or the learner says. The tutor's texts can be heard again and translated. */
export function LMChat({
  isSuggest = false,
  textFull,
  avatarUrl,
  bubbleStyle,
  children,
  ...text
}: Props) {
  const { isUser = false } = text;
  const source = textToTranslate(textFull ?? text.text ?? '');
  const { translation, isShown, isLoading, toggle } = useSentenceTranslation(source);

  return (
    <WrapChat isUser={isUser}>
      <Avatar isUser={isUser} url={avatarUrl} />
      <View
        style={[
          chatStyles.wBody,
          isUser && chatStyles.wBgUser,
          isSuggest && chatStyles.wSuggest,
          styles.bubble,
          bubbleStyle,
        ]}
      >
        <ChatText
          {...text}
          textStyle={isSuggest ? styles.suggestion : isUser && styles.white}
          textTranslate={isShown ? translation : ''}
        />
        {children}
      </View>
      {!isUser && !!source && (
        <TranslateToggle tone="white" isOn={isShown} isLoading={isLoading} onPress={toggle} />
      )}
    </WrapChat>
  );
}

interface TypingProps {
  isUser?: boolean;
  avatarUrl?: string;
  bubbleStyle?: StyleProp<ViewStyle>;
}

/** Stands in place of a text that is on its way. */
export const ChatTyping = ({ isUser = false, avatarUrl, bubbleStyle }: TypingProps) => (
  <WrapChat isUser={isUser}>
    <Avatar isUser={isUser} url={avatarUrl} />
    <View style={[chatStyles.wBody, isUser && chatStyles.wBgUser, bubbleStyle]}>
      <TypingDots isWhite={isUser} style={styles.dots} />
    </View>
  </WrapChat>
);

const styles = StyleSheet.create({
  bubble: { flexShrink: 1, maxWidth: ratioW(255) },
  suggestion: { ...Fonts.BeVietnamProRegular, fontSize: ratioW(12), color: '#263238' },
  white: { color: CommonColors.white },
  dots: { width: ratioW(44), height: ratioW(22) },
});
