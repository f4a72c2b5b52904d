import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { useTimers } from '#/hooks/timers';

import { StructureChip, type StructureChipProps } from './StructureChip';

interface Props extends StructureChipProps {
  isShow?: boolean;
  /** How long the entrance waits once `isShow` is true, in milliseconds. */
  delay?: number;
  /** How long the entrance takes, in milliseconds. The exit takes three quarters of that. */
  duration?: number;
  onFinishAnimation?: () => void;
  /** Called when the chip has left, and also after mounting if the chip starts hidden. */
  onBackAnimation?: () => void;
}

/** A chip of a structure that pops in. If an entrance or exit is interrupted, its callback isn't called. */
export function ElementAnimationStruct({
  isShow = false,
  delay = 0,
  duration = 350,
  onFinishAnimation,
  onBackAnimation,
  ...chip
}: Props) {
  const progress = useSharedValue(0);

  const tellEnd = useEffectEvent(() => (isShow ? onFinishAnimation : onBackAnimation)?.());
  const after = useTimers();
  const play = useEffectEvent((isEntrance: boolean) => {
    const [wait, length] = isEntrance ? [delay, duration] : [0, duration * 0.75];
    return [
      after(wait, () => progress.set(withTiming(isEntrance ? 1 : 0, { duration: length }))),
      after(wait + length, () => tellEnd()),
    ];
  });
  useEffect(() => {
    const timers = play(isShow);
    return () => timers.forEach((callOff) => callOff());
  }, [isShow]);

  const popping = useAnimatedStyle(() => ({
    opacity: progress.get(),
    transform: [{ scale: interpolate(progress.get(), [0, 0.6, 1], [0.9, 1.2, 1]) }],
  }));

  return (
    <Animated.View aria-hidden={!isShow} style={[styles.place, popping]}>
      <StructureChip {...chip} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ place: { maxWidth: '100%' } });
