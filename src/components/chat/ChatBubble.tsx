import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';
import type { ChatSide } from './ChatRow';

interface Props {
  side: ChatSide;
  /** Makes the whole bubble a button with this label. It must not contain another control then. */
  button?: { label: string; onPress: () => void };
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A speech bubble for a `ChatRow`. Its pointed corner is on the speaker's side. */
export function ChatBubble({ side, button, style, children }: Props) {
  const look = [styles.bubble, styles[side], style];
  return button ? (
    <Pressable label={button.label} activeOpacity={0.7} style={look} onPress={button.onPress}>
      {children}
    </Pressable>
  ) : (
    <View style={look}>{children}</View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    flexShrink: 1,
    maxWidth: '80%',
    paddingVertical: ratioW(10),
    paddingHorizontal: ratioW(14),
    borderRadius: ratioW(16),
  },
  tutor: { borderTopLeftRadius: ratioW(4), backgroundColor: CommonColors.white1 },
  learner: { borderTopRightRadius: ratioW(4), backgroundColor: CommonColors.jade_green3 },
});
