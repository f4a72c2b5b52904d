import { View } from 'react-native';

import { CommonColors } from '#/theme/colors';

import { Text } from '../Text';
import { FillingRing, RING } from './FillingRing';
import { scoreColor } from './score-band';

const TRACK = '#BFBFBF25';
const PALETTE = {
  weak: '#D83232',
  middle: CommonColors.yellow5,
  good: CommonColors.green4,
  none: CommonColors.gray4,
};

interface Props {
  /** The score. Absent if there is none. */
  progress?: number;
  /** In points, like `strokeWidth`. */
  radius?: number;
  strokeWidth?: number;
  /** Milliseconds that the ring takes to fill. */
  duration?: number;
  /** The score of a full ring. */
  max?: number;
}

/** A score as a closed ring. @public */
export function GlobalCircularProgressV2({
  progress,
  radius = RING.radius,
  strokeWidth = RING.strokeWidth,
  duration,
  max = 100,
}: Props) {
  const color = scoreColor(progress, PALETTE);
  const bar = { width: radius / 2, height: 2 * strokeWidth, backgroundColor: TRACK };
  const look = { radius, strokeWidth, duration, color, track: TRACK };
  return (
    <FillingRing share={Math.min((progress ?? 0) / max, 1)} {...look}>
      {progress === undefined ? (
        <View style={{ flexDirection: 'row', gap: radius / 5 }}>
          <View style={bar} />
          <View style={bar} />
        </View>
      ) : (
        <Text size={radius} weight="medium" style={{ color }}>
          {progress}
        </Text>
      )}
    </FillingRing>
  );
}
