import { useEffect } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { CharacterRecord } from '../situations';

interface Props {
  data: CharacterRecord;
  /** Starts to fill the bars that show the character's traits. They are empty until then. */
  isRunAnimation: boolean;
  styles?: { container?: StyleProp<ViewStyle> };
}

/** A card with the name and the traits of the character whom the learner will talk with. */
export const CharacterInformation = ({ data, isRunAnimation, styles: given }: Props) => (
  <View style={[styles.card, given?.container]}>
    <Text size={14} weight="bold" style={styles.light}>
      {data.name}
    </Text>
    {data.attribute?.map(({ text, value = 0 }, index) => (
      <View key={index} style={styles.attribute}>
        <View style={styles.texts}>
          <Text size={10} style={[styles.light, styles.name]}>
            {text}
          </Text>
          <Text size={10} weight="semibold" style={styles.light}>
            {value}%
          </Text>
        </View>
        <Bar value={value} isRunning={isRunAnimation} />
      </View>
    ))}
  </View>
);

const GROW_MS = 1000;

function Bar({ value, isRunning }: { value: number; isRunning: boolean }) {
  const filled = useSharedValue(0);

  useEffect(() => {
    if (!isRunning) return;
    filled.set(withTiming(value, { duration: GROW_MS, easing: Easing.inOut(Easing.quad) }));
  }, [filled, value, isRunning]);

  const fill = useAnimatedStyle(() => ({ width: `${filled.get()}%` }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.fill, fill]} />
    </View>
  );
}

const BAR = ratioW(3);

const styles = StyleSheet.create({
  card: {
    gap: ratioW(6),
    padding: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: 'rgba(26, 26, 26, 0.8)',
  },
  light: { color: CommonColors.white },
  attribute: { gap: ratioW(4) },
  texts: { flexDirection: 'row', gap: ratioW(8) },
  name: { flex: 1 },
  track: {
    height: BAR,
    borderRadius: BAR / 2,
    overflow: 'hidden',
    backgroundColor: CommonColors.white_02,
  },
  fill: { height: '100%', borderRadius: BAR / 2, backgroundColor: CommonColors.white },
});
