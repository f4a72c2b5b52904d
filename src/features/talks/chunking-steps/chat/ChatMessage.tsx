import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { Avatar, WrapChat, type AvatarProps } from './chat-row';
import { chatStyles } from './chat-styles';
import { ChatText, type ChatTextProps } from './ChatText';

export interface ChatMessageProps extends Omit<ChatTextProps, 'textStyle'>, AvatarProps {
  /** Set for a hint: a sentence that the learner may say. */
  isSuggest?: boolean;
  /** Makes the bubble light grey, on the learner's side as well. */
  isPale?: boolean;
  bubbleStyle?: StyleProp<ViewStyle>;
  /** Shown beside the bubble. */
  control?: ReactNode;
  /** Shown under the text. */
  children?: ReactNode;
}

/** A message of a chat, with the speaker's picture. */
export function ChatMessage({
  isSuggest = false,
  isPale = false,
  bubbleStyle,
  control,
  children,
  url,
  fixUrlAvatar,
  ...text
}: ChatMessageProps) {
  const { isUser = false } = text;
  const textStyle = isSuggest ? styles.suggestion : isUser && !isPale && styles.white;
  return (
    <WrapChat isUser={isUser}>
      <Avatar isUser={isUser} url={url} fixUrlAvatar={fixUrlAvatar} />
      <View
        style={[
          chatStyles.wBody,
          isUser && chatStyles.wBgUser,
          isSuggest && chatStyles.wSuggest,
          styles.bubble,
          isPale && styles.pale,
          bubbleStyle,
        ]}
      >
        <ChatText {...text} textStyle={textStyle} />
        {children}
      </View>
      {control}
    </WrapChat>
  );
}

const styles = StyleSheet.create({
  bubble: { flexShrink: 1, maxWidth: ratioW(255) },
  pale: { backgroundColor: '#ECEFF180' },
  suggestion: { ...Fonts.BeVietnamProRegular, fontSize: ratioW(12), color: '#263238' },
  white: { color: CommonColors.white },
});
