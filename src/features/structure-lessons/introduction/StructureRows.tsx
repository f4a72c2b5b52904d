/*
 * Shows a sentence structure as a row of English chips with its Vietnamese reading below. One
 * shared value, closeness, drives both rows: it springs to 1 when the last chip has finished its
 * entrance and to 0 when the first chip reports its way back. As it rises, the chips' sideways
 * shifts shrink and the reading's opacity grows with it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type SharedValue,
} from 'react-native-reanimated';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';

import type { StructureText } from '../step';
import { ElementAnimationStruct } from './ElementAnimationStruct';
import { partsOf, withoutMarkers, wordsColor } from './structure-text';
import { CHIP_GAP } from './StructureChip';

/** Milliseconds from one chip's entrance to the next one's. */
const CHIP_AFTER = 250;
/** How much further apart than at rest the chips enter. */
const SPREAD = ratioW(10);
/**
 * Damping 10 is well below the critical 2 × √(150 × 1) ≈ 24.5, so the chips swing slightly past
 * their places before they settle.
 */
const CLOSING_UP = { damping: 10, stiffness: 150, mass: 1 };

interface Props {
  english?: StructureText;
  vietnamese?: StructureText;
  isShow: boolean;
}

/** The chips pop in from left to right, then close up while their Vietnamese reading fades in. */
export function StructureRows({ english, vietnamese, isShow }: Props) {
  // Each part becomes a chip that starts 250 ms after the one before: with four parts, the last
  // starts at 750 ms.
  const parts = partsOf(english);
  // Also sets the middle that the chips spread from: with three, last is 2 and the shifts are -1,
  // 0 and 1 times SPREAD. With no parts it is -1, and no chip is drawn.
  const last = parts.length - 1;
  const closeness = useSharedValue(0);
  // Returns a callback instead of starting the spring, so that it can be handed to a chip and run
  // when that chip is done.
  const springTo = (value: number) => () => closeness.set(withSpring(value, CLOSING_UP));
  const fading = useAnimatedStyle(() => ({ opacity: closeness.get() }));

  return (
    <View style={styles.rows}>
      <View style={styles.chips}>
        {parts.map((part, index) => (
          <Apart key={index} by={(index - last / 2) * SPREAD} closeness={closeness}>
            <ElementAnimationStruct
              text={part}
              isShow={isShow}
              isLast={index === last}
              delay={CHIP_AFTER * index}
              onFinishAnimation={index === last ? springTo(1) : undefined}
              onBackAnimation={index === 0 ? springTo(0) : undefined}
            />
          </Apart>
        ))}
      </View>
      <Animated.View aria-hidden={!isShow} style={fading}>
        <Text size={24} weight="semibold" style={styles.reading}>
          {partsOf(vietnamese).map((part, index) => (
            <Text key={index} style={{ color: wordsColor(part) }}>
              {index > 0 && ' '}
              {withoutMarkers(part)}
            </Text>
          ))}
        </Text>
      </Animated.View>
    </View>
  );
}

interface ApartProps {
  by: number;
  closeness: SharedValue<number>;
  children: ReactNode;
}

/** Shifts a chip and leaves the gaps as they are: a row that wraps would else break anew midway. */
function Apart({ by, closeness, children }: ApartProps) {
  // At closeness 0 the chip stands the full `by` away, at 0.5 half of it, and at 1 in its place. A
  // transform leaves the layout alone, so the row isn't measured again on each frame.
  const shifted = useAnimatedStyle(() => ({
    transform: [{ translateX: by * (1 - closeness.get()) }],
  }));
  return <Animated.View style={[styles.chip, shifted]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  rows: { marginTop: ratioW(24), marginBottom: ratioW(12), gap: ratioW(12) },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: CHIP_GAP,
    rowGap: ratioW(8),
  },
  chip: { maxWidth: '100%' },
  reading: { lineHeight: ratioW(36), textAlign: 'center' },
});
