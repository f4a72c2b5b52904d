import { Children, useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { ratioH } from '#/theme/scale';

const SLIDE_MS = 500;

interface Props {
  /** The index of the visible card. */
  active: number;
  /** The cards. Each fills the visible area. */
  children: ReactNode;
}

/** Cards in a column that slides to the active one. */
export function PronounceCardStack({ active, children }: Props) {
  const count = Children.count(children);
  const place = useSharedValue(active);
  useEffect(() => place.set(withTiming(active, { duration: SLIDE_MS })), [active, place]);
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateY: `${(-100 * place.get()) / count}%` as const }],
  }));

  return (
    <View style={styles.area}>
      {/* The column is as high as all cards together, because Android can't scroll what is outside its
          parent. */}
      <Animated.View style={[styles.cards, { height: `${100 * count}%` }, sliding]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, marginBottom: ratioH(12), overflow: 'hidden' },
  cards: { position: 'absolute', top: 0, left: 0, right: 0 },
});
