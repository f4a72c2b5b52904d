import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

/**
 * The panel with the answers, below Quibo's speech. It glides to the given height, grows with longer
 * content, and shrinks when the keyboard is open.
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
  // The strut and the content are side by side, so the taller one decides the panel's height.
  panel: { flexDirection: 'row', flexShrink: 1 },
  content: { flex: 1 },
});
