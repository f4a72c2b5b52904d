import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

/**
 * Takes at least this height, and glides to a new one. Longer content takes more, and the keyboard
 * makes it lower.
 */
export function Panel({ height, children }: { height: number; children: ReactNode }) {
  const shown = useSharedValue(height);
  const glide = useEffectEvent(() => {
    shown.set(withTiming(height, { duration: 300, easing: Easing.inOut(Easing.ease) }));
  });
  useEffect(() => glide(), [height]);
  const strut = useAnimatedStyle(() => ({ height: shown.value }));

  return (
    <View style={styles.panel}>
      <Animated.View style={strut} />
      <View style={styles.content}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Side by side, the higher of the two decides.
  panel: { flexDirection: 'row', flexShrink: 1 },
  content: { flex: 1 },
});
