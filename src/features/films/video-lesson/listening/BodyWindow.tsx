/*
 * Draws a scrollable white panel over its parent, and shows or hides it by scaling it between 1
 * and 0. Hiding doesn't unmount the children, so an answer that was given inside is still there
 * later.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { useOutOfSight } from '#/hooks/out-of-sight';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  isVisible: boolean;
  children: ReactNode;
}

/** A panel that covers everything below the film. Its content stays mounted while the panel is hidden. */
export function BodyWindow({ isVisible, children }: Props) {
  const reach = useOutOfSight(!isVisible);
  return (
    <Animated.View {...reach} style={[styles.window, GROWING, !isVisible && styles.hidden]}>
      <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
    </Animated.View>
  );
}

/**
 * Reanimated runs each change of `transform` over 200 milliseconds, so the panel grows and shrinks
 * instead of jumping.
 */
const GROWING = { transitionProperty: 'transform', transitionDuration: 200 } as const;

/**
 * `window` states the scale of 1 explicitly, so that the transition runs between two values of the
 * same kind.
 */
const styles = StyleSheet.create({
  window: {
    ...StyleSheet.absoluteFill,
    backgroundColor: CommonColors.white,
    transform: [{ scale: 1 }],
  },
  hidden: { transform: [{ scale: 0 }] },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(12),
    padding: ratioW(24),
  },
});
