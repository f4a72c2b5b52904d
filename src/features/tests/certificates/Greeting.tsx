import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';

import { Text } from '#/components/Text';
import { useTimers } from '#/hooks/timers';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from './pictures';

/** How long the greeting stays, and how long it may take to leave, in milliseconds. */
const STANDING = 2000;
const LEAVING = 1000;
const SPRING = { damping: 11, stiffness: 150, reduceMotion: ReduceMotion.Never };

/** "Congratulations!", shown for a moment before the learner's achievements appear. */
export function Greeting({ onGone }: { onGone: () => void }) {
  const after = useTimers();
  const [height, setHeight] = useState(0);
  const progress = useSharedValue(0);

  const begin = useEffectEvent(() => {
    after(STANDING, () => progress.set(withSpring(1, SPRING)));
    after(STANDING + LEAVING, onGone);
  });
  useEffect(() => begin(), []);

  const leaving = useAnimatedStyle(() => ({
    opacity: Math.max(1 - progress.value, 0),
    transform: [{ translateY: -height * progress.value }],
  }));

  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.greeting, leaving]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <Image source={Pictures.img_congratulations} style={styles.picture} />
      <Text accessibilityRole="header" size={24} weight="bold" style={styles.text}>
        Congratulations!
      </Text>
      <Text size={16} style={[styles.text, styles.message]}>
        Thật không thể tin được, bạn đã hoàn thành toàn bộ lộ trình học của THE LUMORA
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Begins at the very top of the screen. Further down, the upper edge of the picture's rays would be
  // visible.
  greeting: { position: 'absolute', top: 0, width: '100%', alignItems: 'center' },
  picture: { width: '100%', height: ratioW(324) },
  text: { color: CommonColors.white, textAlign: 'center' },
  message: { width: ratioW(279), marginTop: ratioW(12), lineHeight: ratioW(24) },
});
