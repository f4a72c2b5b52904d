import { useEffect } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { scoreColor } from '#/components/score/score-band';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const ACCENTS = {
  weak: CommonColors.red5,
  middle: CommonColors.yellow2,
  good: CommonColors.green,
  none: CommonColors.green,
};
const TRACKS = {
  weak: CommonColors.red2,
  middle: 'rgba(255, 204, 0, 0.16)',
  good: '#EBF9EE',
  none: '#EBF9EE',
};
const LENGTH = ratioW(154);
const MOVE_MS = 500;

interface Props {
  /** The sound's phonetic symbol, without slashes. */
  title: string;
  /** The sound's score, from 0 to 100. */
  percent?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** How well the learner says one sound. */
export function LineIPA({ title, percent = 0, containerStyle }: Props) {
  const width = useSharedValue(0);
  useEffect(() => {
    const target = (LENGTH * Math.min(percent, 100)) / 100;
    width.set(withTiming(target, { duration: MOVE_MS }));
  }, [width, percent]);
  const fill = useAnimatedStyle(() => ({ width: width.value }));

  const color = scoreColor(percent, ACCENTS);
  return (
    <View style={[styles.row, containerStyle]}>
      <Text size={14} weight="semibold" numberOfLines={1} style={[styles.sound, { color }]}>
        /{title}/
      </Text>
      <View style={[styles.track, { backgroundColor: scoreColor(percent, TRACKS) }]}>
        <Animated.View style={[styles.fill, { backgroundColor: color }, fill]} />
      </View>
      <Text size={14} numberOfLines={1} style={[styles.percent, { color }]}>
        {percent}%
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8), height: ratioW(22) },
  sound: { width: ratioW(57), textAlign: 'right' },
  track: { width: LENGTH, height: ratioW(4), borderRadius: ratioW(2), overflow: 'hidden' },
  fill: { height: '100%', borderRadius: ratioW(2) },
  percent: { flex: 1 },
});
