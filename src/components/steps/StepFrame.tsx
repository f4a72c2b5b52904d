import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { ratioH } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

/** Kept free under a step's last control. */
export const STEP_FOOT = ratioH(72) - CommonSize.heightBottomWithoutIphoneX;

interface Props {
  /** As `useStepExit` gives it. */
  fading?: ComponentProps<typeof Animated.View>['style'];
  /** The question. It takes the room that the footer leaves, and scrolls where that is too little. */
  children: ReactNode;
  /** What answers it: always in reach. */
  footer?: ReactNode;
}

/** Fills the area that a lesson gives to its step. */
export const StepFrame = ({ fading, children, footer }: Props) => (
  <Animated.View style={[styles.step, fading]}>
    <ScrollView bounces={false} style={styles.step} contentContainerStyle={styles.question}>
      {children}
    </ScrollView>
    {footer}
  </Animated.View>
);

const styles = StyleSheet.create({
  step: { flex: 1, alignSelf: 'stretch' },
  question: { flexGrow: 1 },
});
