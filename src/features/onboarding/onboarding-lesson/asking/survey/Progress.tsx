import { StyleSheet, View, type AccessibilityActionEvent } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { onArrowKeys } from '#/platform/input/arrow-keys';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { CIRCLE_WIDTH, HALF_CIRCLE, heldAt, LINE_WIDTH, nearestLevel, stepOf } from './dial';

export interface DialLevel {
  icon?: string;
  description?: string;
}

interface Props {
  /** What a screen reader calls the dial. */
  label?: string;
  levels: DialLevel[];
  /** The selected level, counted from 1. `indexDefault`, the initial level, is counted from 0. */
  indexScale: number;
  indexDefault: number;
  setIndexScale: (indexScale: number) => void;
}

/** A dial with a stop for each level. The knob follows the finger at once, without waiting for a render. */
export function Progress({ label, levels, indexScale, indexDefault, setIndexScale }: Props) {
  const count = levels.length;
  const step = stepOf(count);
  const translateX = useSharedValue(indexDefault * step);
  const start = useSharedValue(0);
  const scale = useSharedValue(1);
  const level = useSharedValue(indexDefault);
  const selected = levels[indexScale - 1];

  const tell = () => {
    'worklet';
    const nearest = nearestLevel(translateX.get(), count);
    if (nearest === level.get()) return;
    level.set(nearest);
    scheduleOnRN(setIndexScale, nearest + 1);
  };
  const drag = Gesture.Pan()
    .withTestId('dial')
    .enabled(count > 1)
    .activeOffsetX([-1, 1])
    .onStart(() => {
      scale.set(withTiming(HELD, GRIP));
      start.set(translateX.get());
    })
    .onUpdate(({ translationX }) => {
      translateX.set(heldAt(start.get() + translationX));
      tell();
    })
    // Also called when the system cancels the gesture.
    .onFinalize(() => {
      scale.set(withTiming(1, GRIP));
      translateX.set(level.get() * step);
    });

  /** Moves by one level, for screen readers and the arrow keys. */
  function move(by: -1 | 1) {
    const next = Math.min(Math.max(indexScale - 1 + by, 0), count - 1);
    translateX.set(next * step);
    level.set(next);
    setIndexScale(next + 1);
  }
  const keys = count > 1 && {
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      move(nativeEvent.actionName === 'increment' ? 1 : -1),
    ...onArrowKeys(move, 'horizontal'),
  };

  const filled = useAnimatedStyle(() => ({
    width: translateX.value === 0 ? 0 : translateX.value + HALF_CIRCLE,
  }));
  const placed = useAnimatedStyle(() => ({
    transform: [{ translateX: translateX.value }, { scale: scale.value }],
  }));

  return (
    <View style={styles.dial}>
      <View style={styles.pictures}>
        {levels.map(({ icon }, index) => (
          <View key={index} style={[styles.column, { left: index * step }]}>
            <Image
              source={icon}
              style={index === indexScale - 1 ? styles.large : styles.small}
              contentFit="contain"
            />
          </View>
        ))}
      </View>
      <View style={styles.track}>
        <Animated.View style={[styles.filled, filled]}>
          <Gradient
            colors={[CommonColors.jade_green, CommonColors.jade_green1]}
            locations={[0.25, 0.95]}
            angle={286}
            style={styles.fill}
          />
        </Animated.View>
        <GestureDetector gesture={drag}>
          <Animated.View
            accessible
            tabIndex={0}
            accessibilityRole="adjustable"
            accessibilityLabel={label}
            aria-valuemin={1}
            aria-valuemax={count}
            aria-valuenow={indexScale}
            aria-valuetext={selected?.description}
            {...keys}
            style={[styles.reach, placed]}
          >
            <View style={styles.knob} />
          </Animated.View>
        </GestureDetector>
      </View>
      <Text size={16} weight="medium" style={styles.description}>
        {selected?.description}
      </Text>
    </View>
  );
}

const HELD = 1.5;
const GRIP = { duration: 100 };
const TRACK = ratioW(16);
/** The size of the area in which a finger can grab the knob. */
const REACH = 3 * CIRCLE_WIDTH;

const styles = StyleSheet.create({
  dial: { alignItems: 'center', gap: ratioW(19) },
  pictures: { width: LINE_WIDTH, height: ratioW(36) },
  column: { position: 'absolute', bottom: 0, width: CIRCLE_WIDTH, alignItems: 'center' },
  small: { width: ratioW(16), height: ratioW(16) },
  large: { width: ratioW(36), height: ratioW(36) },
  track: {
    width: LINE_WIDTH,
    height: TRACK,
    borderRadius: TRACK / 2,
    backgroundColor: CommonColors.white01,
  },
  filled: { height: '100%', borderRadius: TRACK / 2, overflow: 'hidden' },
  fill: { width: LINE_WIDTH, height: '100%' },
  reach: {
    position: 'absolute',
    top: (TRACK - REACH) / 2,
    left: -CIRCLE_WIDTH,
    width: REACH,
    height: REACH,
    alignItems: 'center',
    justifyContent: 'center',
  },
  knob: {
    width: CIRCLE_WIDTH,
    height: CIRCLE_WIDTH,
    borderRadius: HALF_CIRCLE,
    borderWidth: ratioW(4),
    borderColor: CommonColors.jade_green,
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(2)}px ${ratioW(6)}px ${CommonColors.shadow5}`,
  },
  description: {
    maxWidth: ratioW(285),
    lineHeight: ratioW(24),
    color: CommonColors.text1,
    textAlign: 'center',
  },
});
