import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { slicesOf } from './slices';

const OUTER = ratioW(80);
const INNER = ratioW(50);
/** The radius of the ring's middle line, on which the slices are drawn and their percentages are placed. */
const RADIUS = (OUTER + INNER) / 2;
const LENGTH = 2 * Math.PI * RADIUS;
/** The gap between two slices, in points. */
const GAP = ratioW(2);
/** The width and height of the box around a slice's percentage. */
const LABEL = ratioW(40);

interface Props {
  counts: readonly number[];
  total: number;
  /** One colour for each count. */
  colors: readonly string[];
}

/** A ring chart. Its first slice begins at the top. */
export function PieChartComponent({ counts, total, colors }: Props) {
  const slices = slicesOf(counts, total);
  const gap = slices.length > 1 ? GAP : 0;
  return (
    <View aria-hidden style={styles.ring}>
      <Svg width={2 * OUTER} height={2 * OUTER}>
        {slices.map(({ index, begin, share }) => (
          <Circle
            key={index}
            cx={OUTER}
            cy={OUTER}
            r={RADIUS}
            fill="none"
            stroke={colors[index]}
            strokeWidth={OUTER - INNER}
            // Even the smallest slice stays visible.
            strokeDasharray={[Math.max(share * LENGTH - gap, 1), LENGTH]}
            transform={`rotate(${begin * 360 - 90} ${OUTER} ${OUTER})`}
          />
        ))}
      </Svg>
      {slices.map(({ index, begin, share, percent }) => {
        const angle = (begin + share / 2) * 2 * Math.PI;
        const left = OUTER + RADIUS * Math.sin(angle);
        const top = OUTER - RADIUS * Math.cos(angle);
        return (
          percent !== undefined && (
            <View key={index} style={[styles.point, { left, top }]}>
              <Text size={12} weight="semibold" style={styles.percent}>
                {percent}%
              </Text>
            </View>
          )
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: 2 * OUTER, height: 2 * OUTER },
  // The box around a percentage, centred on the middle of its slice.
  point: {
    position: 'absolute',
    width: LABEL,
    height: LABEL,
    marginTop: -LABEL / 2,
    marginLeft: -LABEL / 2,
    justifyContent: 'center',
  },
  percent: { textAlign: 'center', color: CommonColors.text2 },
});
