import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { looping } from '#/platform/drawing/looping';

const TURN_MS = 900;

const Turning = looping({ transform: [{ rotate: '0deg' }] }, { transform: [{ rotate: '360deg' }] });

/** A turning arc, shown in a button or beside a text while something is loading. */
export function Spinner({
  size,
  color,
  style,
}: {
  size: number;
  color: string;
  style?: StyleProp<ViewStyle>;
}) {
  return (
    <Turning
      ms={TURN_MS}
      accessibilityRole="progressbar"
      accessibilityLabel="Đang tải"
      style={[{ width: size, height: size }, style]}
    >
      <Svg width={size} height={size} viewBox="0 0 24 24">
        <Circle
          cx={12}
          cy={12}
          r={9.5}
          fill="none"
          stroke={color}
          strokeWidth={3}
          strokeLinecap="round"
          strokeDasharray="42 60"
        />
      </Svg>
    </Turning>
  );
}
