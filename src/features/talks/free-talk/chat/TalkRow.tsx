import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { ChatRow } from '#/components/chat/ChatRow';
import { Text, type TextProps } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A row of the chat, with the avatar size of free talks. */
export const TalkRow = (props: ComponentProps<typeof ChatRow>) => (
  <ChatRow avatarSize={32} {...props} />
);

export const TalkText = ({ style, ...props }: TextProps) => (
  <Text size={15} style={[styles.text, style]} {...props} />
);

/** Emphasises a part of a `TalkText`. */
export const Accent = (props: TextProps) => <Text weight="bold" style={styles.accent} {...props} />;

const styles = StyleSheet.create({
  // An empty text is still one line high.
  text: { minHeight: ratioW(22), lineHeight: ratioW(22) },
  accent: { color: CommonColors.jade_green },
});
