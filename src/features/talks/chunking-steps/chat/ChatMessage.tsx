import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { Avatar, WrapChat, type AvatarProps } from './chat-row';
import { chatStyles } from './chat-styles';
import { ChatText, type ChatTextProps } from './ChatText';

export interface ChatMessageProps extends Omit<ChatTextProps, 'textStyle'>, AvatarProps {
  /** Proposes what to say. */
  isSuggest?: boolean;
  /** Both sides are light grey. */
  isPale?: boolean;
  bubbleStyle?: StyleProp<ViewStyle>;
  /** Stands beside the bubble. */
  control?: ReactNode;
  /** Stands under the text. */
  children?: ReactNode;
}

/** What one of the two says, with the picture of who says it. */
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
