import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { barColor, SEGMENTS, segmentFill } from './skill-bar';
import { BARS_MS } from './timeline';

interface Clock {
  time: SharedValue<number>;
  /** When the bar begins to fill, in milliseconds since the result's animation started. */
  start: number;
  /** The score of the skill, from 0 to 100. */
  percent: number;
}

/** One tested skill. Its bar fills segment by segment, and changes colour as it does. */
export const ItemPercent = ({ title, ...clock }: Clock & { title: string }) => (
  <View style={styles.skill}>
    <View style={styles.row}>
      <Text size={16} weight="medium" style={styles.title}>
        {title}
      </Text>
      <Text size={16} weight="semibold">
        {Math.round(clock.percent)}
        <Text weight="regular" style={styles.of}>
          /100
        </Text>
      </Text>
    </View>
    <View style={styles.row} aria-hidden>
      {SEGMENTS.map((index) => (
        <ItemRow key={index} index={index} {...clock} />
      ))}
    </View>
  </View>
);

function ItemRow({ time, start, percent, index }: Clock & { index: number }) {
  const fill = useAnimatedStyle(() => {
    const share = Math.min(Math.max((time.value - start) / BARS_MS, 0), 1);
    return {
      width: `${segmentFill(percent, index, share * SEGMENTS.length)}%`,
      backgroundColor: barColor(percent * share),
    };
  });

  return (
    <View style={styles.segment}>
      <Animated.View testID="skill-segment" style={[styles.fill, fill]} />
    </View>
  );
}

const styles = StyleSheet.create({
  skill: { gap: ratioW(8) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { color: CommonColors.gray1 },
  of: { color: CommonColors.gray4 },
  segment: {
    width: ratioW(67),
    height: ratioW(8),
    borderRadius: ratioW(2),
    overflow: 'hidden',
    backgroundColor: '#C7D3DB59',
  },
  fill: { height: '100%', borderRadius: ratioW(2) },
});
