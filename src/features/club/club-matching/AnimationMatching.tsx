/*
 * Draws concentric circles that grow from nothing to full size while they fade, in an endless
 * staggered loop driven by Reanimated's CSS-style animation properties. When the device asks for
 * reduced motion, the same circles are drawn once at fixed sizes.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { ratioW } from '#/theme/scale';

const RINGS = 6;
const CYCLE_MS = 6000;

/** Rings that spread one after another around the picture of a waiting learner. */
export function AnimationMatching() {
  const isStill = useReducedMotion();
  return (
    <View aria-hidden style={styles.place}>
      {Array.from({ length: RINGS }, (_, place) => {
        const part = (place + 1) / RINGS;
        // A still ring fades with its size: the second of six has scale 0.33 and opacity 0.67,
        // while the last has opacity 0 and so can't be seen.
        const still = { opacity: 1 - part, transform: [{ scale: part }] };
        // Spreads the starts evenly over one cycle, at 0, 1000, ... 5000 ms, so the rings stay a
        // sixth of a cycle apart on every repeat.
        const animationDelay = (place * CYCLE_MS) / RINGS;
        const moving = { ...widening, animationDelay };
        return <Animated.View key={place} style={[styles.ring, isStill ? still : moving]} />;
      })}
    </View>
  );
}

const widening = {
  animationName: {
    '0%': { opacity: 0, transform: [{ scale: 0 }] },
    '15%': { opacity: 1, transform: [{ scale: 0.15 }] },
    '100%': { opacity: 0, transform: [{ scale: 1 }] },
  },
  animationDuration: CYCLE_MS,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
  // Hides each ring until its animation begins.
  animationFillMode: 'backwards',
} as const;

/**
 * `place` has no size of its own, as its children are absolute, so offsets of minus half a ring
 * centre each ring on it.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute' },
  ring: {
    position: 'absolute',
    top: ratioW(-150),
    left: ratioW(-150),
    width: ratioW(300),
    height: ratioW(300),
    borderRadius: ratioW(150),
    backgroundColor: '#B5ECE2',
  },
});
