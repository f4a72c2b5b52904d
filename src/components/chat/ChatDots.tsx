import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { ratioW } from '#/theme/scale';

import { ChatBubble } from './ChatBubble';
import type { ChatSide } from './ChatRow';

/** Stands in a `ChatRow`, in place of a bubble that is on its way. */
export const ChatDots = ({ side }: { side: ChatSide }) => (
  <ChatBubble side={side}>
    <View accessible role="progressbar" aria-label="Đang chờ">
      <AnimationPlayer source={AnimationRegistry.dots} style={styles.dots} />
    </View>
  </ChatBubble>
);

const styles = StyleSheet.create({
  dots: { width: ratioW(44), height: ratioW(22) },
});
