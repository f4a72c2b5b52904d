import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { ratioW } from '#/theme/scale';

import { ChatBubble } from './ChatBubble';
import type { ChatSide } from './ChatRow';

interface DotsProps {
  /** White dots, for a dark bubble. */
  isWhite?: boolean;
  style: StyleProp<ViewStyle>;
}

/** Animated dots, shown in a bubble until its text arrives. */
export const TypingDots = ({ isWhite = false, style }: DotsProps) => (
  <View accessible role="progressbar" aria-label="Đang chờ">
    <AnimationPlayer
      source={isWhite ? AnimationRegistry.dots_white : AnimationRegistry.dots}
      style={style}
    />
  </View>
);

/** A bubble with animated dots, shown in a `ChatRow` until the real bubble arrives. */
export const ChatDots = ({ side }: { side: ChatSide }) => (
  <ChatBubble side={side}>
    <TypingDots style={styles.dots} />
  </ChatBubble>
);

const styles = StyleSheet.create({
  dots: { width: ratioW(44), height: ratioW(22) },
});
