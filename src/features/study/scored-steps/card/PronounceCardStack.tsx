import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { ratioH } from '#/theme/scale';

const SLIDE_MS = 500;

interface Props {
  /** The index of the card in sight. */
  active: number;
  /** Each as high as the stack. */
  children: ReactNode;
}

/** Cards in one column, which slides up to the active one. */
export function PronounceCardStack({ active, children }: Props) {
  const place = useSharedValue(active);
  useEffect(() => place.set(withTiming(active, { duration: SLIDE_MS })), [active, place]);
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateY: `${-100 * place.get()}%` as const }],
  }));

  return (
    <View style={styles.area}>
      <Animated.View style={[StyleSheet.absoluteFill, sliding]}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, marginBottom: ratioH(12), overflow: 'hidden' },
});
