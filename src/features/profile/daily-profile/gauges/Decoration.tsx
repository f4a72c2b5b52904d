import { StyleSheet, View } from 'react-native';
import Svg, { Ellipse, Line } from 'react-native-svg';

import type { Decoration as Kind } from './speak-count';

const WIDTH = 28;
const HEIGHT = 44;

const LEAVES = [
  [20, 38, 20],
  [13, 30, 45],
  [9, 20, 70],
  [11, 10, 100],
] as const;

const RAYS = [
  [24, 10, 12, 2],
  [22, 22, 6, 20],
  [24, 34, 12, 42],
] as const;

/** A decoration that is drawn on the left of a number or, mirrored, on its right. */
export function Decoration({ kind, isMirrored }: { kind: Kind; isMirrored?: boolean }) {
  if (!kind) return null;
  return (
    <View style={isMirrored && styles.mirrored}>
      <Svg width={WIDTH} height={HEIGHT}>
        {kind === 'laurel'
          ? LEAVES.map(([x, y, angle]) => (
              <Ellipse
                key={y}
                cx={x}
                cy={y}
                rx={7}
                ry={3.5}
                fill="#FFE08A"
                transform={`rotate(${angle} ${x} ${y})`}
              />
            ))
          : RAYS.map(([x1, y1, x2, y2]) => (
              <Line
                key={y1}
                x1={x1}
                y1={y1}
                x2={x2}
                y2={y2}
                stroke="white"
                strokeWidth={4}
                strokeLinecap="round"
              />
            ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ mirrored: { transform: [{ scaleX: -1 }] } });
