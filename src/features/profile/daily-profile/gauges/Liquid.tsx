import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';

import { useFlow, useLevel } from './use-level';

interface Props {
  /** How full the gauge is, from 0 to 100. */
  progress?: number;
  /** The colours of the wave in front and of the one behind it. */
  colors: readonly [string, string];
  width: number;
  height: number;
}

/** How far the surface swings up and down, in points. */
const SWING = 6;
/**
 * The height of the water in an empty and in a full gauge, as a share of the gauge's height. The surface is
 * visible in both cases.
 */
const LOWEST = 0.12;
const HIGHEST = 0.78;

/**
 * The outline of the water, with two equal waves. When it has moved by one wave, its animation can start
 * again without a visible jump.
 */
function surface(width: number, height: number, phase: 1 | -1) {
  const half = width / 2;
  const swing = SWING * phase;
  const wave = `q ${half / 2} ${-2 * swing} ${half} 0 q ${half / 2} ${2 * swing} ${half} 0 `;
  return `M 0 ${SWING} ${wave}${wave}V ${height} H 0 Z`;
}

/** Water that rises to its level, with waves and bubbles. */
export function Liquid({ progress, colors, width, height }: Props) {
  const level = useLevel(progress);
  const front = useFlow(3600);
  const back = useFlow(5200);
  const rising = useFlow(4000);

  const water = useAnimatedStyle(() => {
    const share = LOWEST + (HIGHEST - LOWEST) * level.value;
    return { transform: [{ translateY: height * (1 - share) }] };
  });
  const frontWave = useAnimatedStyle(() => ({ transform: [{ translateX: -width * front.value }] }));
  const backWave = useAnimatedStyle(() => ({
    transform: [{ translateX: -width * (1 - back.value) }],
  }));
  const bubbles = useAnimatedStyle(() => ({
    opacity: 0.5 * Math.sin(Math.PI * rising.value),
    transform: [{ translateY: height * 0.3 * (1 - rising.value) + 12 }],
  }));

  const size = { width: 2 * width, height };
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <Animated.View style={[StyleSheet.absoluteFill, water]}>
        <Animated.View style={[styles.layer, backWave]}>
          <Svg {...size}>
            <Path d={surface(width, height, -1)} fill={colors[1]} />
          </Svg>
        </Animated.View>
        <Animated.View style={[styles.layer, frontWave]}>
          <Svg {...size}>
            <Path d={surface(width, height, 1)} fill={colors[0]} />
          </Svg>
        </Animated.View>
        <Animated.View style={[styles.layer, bubbles]}>
          <Svg width={width} height={height * 0.4}>
            <Circle cx={width * 0.25} cy={20} r={3} fill="white" />
            <Circle cx={width * 0.55} cy={34} r={5} fill="white" />
            <Circle cx={width * 0.78} cy={14} r={4} fill="white" />
          </Svg>
        </Animated.View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', top: 0, left: 0 } });
