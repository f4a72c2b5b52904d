import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';
import type { ChatSide } from './ChatRow';

interface Props {
  side: ChatSide;
  /** Makes the whole bubble a button of this name: no other control may then stand inside. */
  button?: { label: string; onPress: () => void };
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Stands in a `ChatRow`. Its pointed corner looks at the speaker. */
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
