import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { gradientStyle } from '#/platform/drawing/gradient';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { linearGradient } from '../graphics/Gradient';

const MOVE_MS = 750;
const STOPS = [0.1674, 0.4926, 0.4926];

interface Props {
  /** How much of the bar is filled, in percent. */
  progress?: number;
  widthProgress?: number;
  height?: number;
  trackColor?: string;
  /** The colours of the fill's gradient, which has three stops. */
  colors?: readonly string[];
  /** Milliseconds until the bar starts to move. */
  progressDuration?: number;
  /** Called at the end of every move, even if a newer move cuts it short. */
  onCompletion?: () => void;
}

/** A thin bar that grows to a percentage. */
export function GlobalProgress({
  progress = 0,
  widthProgress = ratioW(80),
  height = 2,
  trackColor = CommonColors.BW20,
  colors = [CommonColors.jade_green1, CommonColors.jade_green, CommonColors.jade_green],
  progressDuration = 200,
  onCompletion,
}: Props) {
  const width = useSharedValue(0);
  const onEnd = useRef(onCompletion);

  useEffect(() => {
    onEnd.current = onCompletion;
  });

  useEffect(() => {
    if (!Number.isFinite(progress)) return;
    const tellEnd = () => onEnd.current?.();
    const wait = setTimeout(() => {
      const target = (progress * widthProgress) / 100;
      width.value = withTiming(target, { duration: MOVE_MS }, () => scheduleOnRN(tellEnd));
    }, progressDuration);
    return () => clearTimeout(wait);
  }, [width, progress, widthProgress, progressDuration]);

  useEffect(
    () => () => {
      onEnd.current = undefined;
      cancelAnimation(width);
    },
    [width],
  );

  const bar = useAnimatedStyle(() => ({ width: width.value }));
  const paint = linearGradient({ colors, locations: STOPS, angle: -0.159 });

  return (
    <View style={[styles.track, { width: widthProgress, height, backgroundColor: trackColor }]}>
      <Animated.View style={[styles.bar, gradientStyle(paint), { height }, bar]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { borderRadius: 4, overflow: 'hidden' },
  bar: { borderRadius: 20 },
});
