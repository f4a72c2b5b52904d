import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { ratioW } from '#/theme/scale';

import { ElementAnimationStruct } from './ElementAnimationStruct';
import { CHIP_GAP } from './StructureChip';

/** Milliseconds between the entrances of two chips. */
const CHIP_AFTER = 250;
/** The extra distance between two chips when they enter. Then they close up. */
const SPREAD = ratioW(10);

interface Props {
  parts: string[];
  isShow: boolean;
  /**
   * Goes from 0, where the chips are apart, to 1, where they have closed up. Without it, they are always
   * close.
   */
  closeness?: SharedValue<number>;
  onEntered?: () => void;
  onLeft?: () => void;
}

/** The parts of a structure as chips, which pop in from left to right. */
export function ChipRow({ parts, isShow, closeness, onEntered, onLeft }: Props) {
  const last = parts.length - 1;
  return (
    <View style={styles.chips}>
      {parts.map((part, index) => (
        <Apart key={index} by={(index - last / 2) * SPREAD} closeness={closeness}>
          <ElementAnimationStruct
            text={part}
            isShow={isShow}
            isLast={index === last}
            delay={CHIP_AFTER * index}
            onFinishAnimation={index === last ? onEntered : undefined}
            onBackAnimation={index === 0 ? onLeft : undefined}
          />
        </Apart>
      ))}
    </View>
  );
}

interface ApartProps {
  by: number;
  closeness?: SharedValue<number>;
  children: ReactNode;
}

/**
 * Shifts a chip without changing the layout. Changing the gaps could make a row wrap differently in the
 * middle of the animation.
 */
function Apart({ by, closeness, children }: ApartProps) {
  const shifted = useAnimatedStyle(() => ({
    transform: [{ translateX: closeness ? by * (1 - closeness.get()) : 0 }],
  }));
  return <Animated.View style={[styles.chip, shifted]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: CHIP_GAP,
    rowGap: ratioW(8),
  },
  chip: { maxWidth: '100%' },
});
