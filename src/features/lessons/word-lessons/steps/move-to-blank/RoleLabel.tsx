import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';

const BUBBLE = 28;
const POINTER = { width: 31, height: 11 };
/**
 * How far the pointer reaches behind the bubble, in points, so that the bubble's round corners leave no
 * gaps.
 */
const TUCKED = 4;

/** The distance from a label's top to the words under it, in points. */
export const LABEL_ROOM = BUBBLE + POINTER.height - TUCKED;

/** How a label pops up: its scales, each with the milliseconds it takes to get there. */
const POP = [
  [1.07, 65],
  [0.93, 85],
  [1.07, 85],
  [0.93, 85],
  [1, 65],
] as const;
const APPEAR = { duration: 50 };

interface Props {
  text: string;
  /** How long to wait before the label pops up, in milliseconds. */
  delay: number;
  onWidth: (width: number) => void;
}

/** A bubble that names the role of the words under it. */
export function RoleLabel({ text, delay, onWidth }: Props) {
  const scale = useSharedValue(0);
  const opacity = useSharedValue(delay ? 0 : 1);
  useEffect(() => {
    const pop = POP.map(([to, duration]) => withTiming(to, { duration }));
    scale.set(withDelay(delay, withSequence(...pop)));
    opacity.set(withDelay(delay, withTiming(1, APPEAR)));
  }, [delay, scale, opacity]);
  const popping = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    transform: [{ scale: scale.get() }],
  }));

  return (
    <Animated.View style={[styles.label, popping]}>
      <View style={styles.bubble} onLayout={({ nativeEvent }) => onWidth(nativeEvent.layout.width)}>
        <Text size={16} weight="semibold" style={styles.text}>
          {text}
        </Text>
      </View>
      <Svg {...POINTER} style={styles.pointer}>
        <Path
          d="M3 0h25c-5 2-8 5-10.5 9.5a2.3 2.3 0 0 1-4 0C11 5 8 2 3 0z"
          fill={CommonColors.blue1}
        />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  label: { alignItems: 'center' },
  bubble: {
    minHeight: BUBBLE,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: CommonColors.blue1,
    zIndex: 1,
  },
  text: { minWidth: 14, color: CommonColors.white, textAlign: 'center' },
  pointer: { marginTop: -TUCKED },
});
