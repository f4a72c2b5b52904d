/*
 * Shows the microphone and, on Android, fades it out while the keyboard has a height above zero.
 * It stays mounted all the time, so it keeps its state until the keyboard has closed.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { useKeyboard } from '#/hooks/keyboard';
import { useOutOfSight } from '#/hooks/out-of-sight';
import { osName } from '#/platform/device';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { MicComponentVi } from './MicComponentVi';

/** The microphone at the bottom of the screen. On Android the keyboard would push it up, so it fades out. */
export function MicPlace(mic: ComponentProps<typeof MicComponentVi>) {
  const isOut = useKeyboard() > 0 && osName === 'android';
  // A view with an opacity of 0 can still be pressed, so fading alone isn't enough to put the
  // microphone away.
  const outOfSight = useOutOfSight(isOut);
  const fading = useAnimatedStyle(() => ({
    opacity: withTiming(isOut ? 0 : 1, { duration: 250 }),
  }));

  // The parent's props come last, so they can replace the colours that are set here.
  return (
    <Animated.View {...outOfSight} style={[styles.place, fading]}>
      <MicComponentVi bgToast={TOAST} colorTextToast={CommonColors.orange} {...mic} />
    </Animated.View>
  );
}

const TOAST = [CommonColors.orange5, CommonColors.orange5];

const styles = StyleSheet.create({ place: { paddingTop: ratioW(8) } });
