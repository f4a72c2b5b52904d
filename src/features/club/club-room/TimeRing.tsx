import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** Seconds until the ring is empty. */
  length: number;
  color: string;
}

/**
 * A ring that starts to empty as soon as it mounts. It consists of two halves, which rotate out of view one
 * after the other. Rotating them is cheap, whereas redrawing an arc would keep the device busy throughout
 * the game.
 */
export const TimeRing = ({ length, color }: Props) => (
  <View aria-hidden style={styles.ring}>
    <View style={styles.track} />
    <View style={[styles.half, styles.left]}>
      <Animated.View style={[styles.turned, styles.left, turning(length, firstLeft)]}>
        <View style={[styles.arc, styles.left, styles.leftArc, { borderColor: color }]} />
      </Animated.View>
    </View>
    <View style={[styles.half, styles.right]}>
      <Animated.View style={[styles.turned, styles.right, turning(length, thenRight)]}>
        <View style={[styles.arc, styles.right, styles.rightArc, { borderColor: color }]} />
      </Animated.View>
    </View>
  </View>
);

const there = { transform: [{ rotate: '0deg' }] };
const gone = { transform: [{ rotate: '-180deg' }] };
const firstLeft = { '0%': there, '50%': gone, '100%': gone };
const thenRight = { '0%': there, '50%': there, '100%': gone };

const turning = (length: number, animationName: typeof firstLeft) =>
  ({
    animationName,
    animationDuration: length * 1000,
    animationTimingFunction: 'linear',
    animationFillMode: 'forwards',
  }) as const;

const SIZE = ratioW(52);
const WIDTH = ratioW(4);

const styles = StyleSheet.create({
  ring: { width: SIZE, height: SIZE },
  track: {
    ...StyleSheet.absoluteFill,
    borderWidth: WIDTH,
    borderRadius: SIZE / 2,
    borderColor: CommonColors.white1,
  },
  half: { position: 'absolute', width: SIZE / 2, height: SIZE, overflow: 'hidden' },
  left: { left: 0 },
  right: { right: 0 },
  turned: { position: 'absolute', width: SIZE, height: SIZE },
  arc: { position: 'absolute', width: SIZE / 2, height: SIZE, borderWidth: WIDTH },
  leftArc: {
    borderRightWidth: 0,
    borderTopLeftRadius: SIZE / 2,
    borderBottomLeftRadius: SIZE / 2,
  },
  rightArc: {
    borderLeftWidth: 0,
    borderTopRightRadius: SIZE / 2,
    borderBottomRightRadius: SIZE / 2,
  },
});
