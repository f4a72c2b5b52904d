import { useEffect, useEffectEvent, useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Pressable } from '#/components/Pressable';
import { useTimers } from '#/hooks/timers';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

interface GlobalToggleHandle {
  /** Does the same as a tap. */
  handleTouch: () => void;
}

interface Props {
  ref?: Ref<GlobalToggleHandle>;
  /** The name that screen readers say. */
  label: string;
  isToggle: boolean;
  setToggle: (isOn: boolean) => void;
  /** Called after a tap, once the knob has stopped. */
  onToggle?: (isOn: boolean) => void;
  disable?: boolean;
}

const ON = ratioW(12);
/**
 * Ends the animation as soon as the knob is within a tenth of a point of its target. `onToggle` waits for
 * that end.
 */
const SPRING = { mass: 1, damping: 25, stiffness: 500, energyThreshold: 1e-4 };

/** An on/off switch. Its owner keeps the state, in `isToggle`. */
export function GlobalToggle({
  ref,
  label,
  isToggle,
  setToggle,
  onToggle,
  disable = false,
}: Props) {
  const offset = useSharedValue(isToggle ? ON : 0);
  const after = useTimers();

  function animationActive(isOn: boolean, then?: () => void) {
    offset.set(
      withSpring(isOn ? ON : 0, SPRING, (isAtRest) => {
        if (isAtRest && then) scheduleOnRN(then);
      }),
    );
  }

  const follow = useEffectEvent(() => animationActive(isToggle));
  useEffect(() => follow(), [isToggle]);

  function handleTouch() {
    if (disable) return;
    const isOn = !isToggle;
    setToggle(isOn);
    // The animation must start after the owner has rendered the new state. That render also moves the knob,
    // and would cancel an animation that had already started.
    after(0, () => animationActive(isOn, () => onToggle?.(isOn)));
  }
  useImperativeHandle(ref, () => ({ handleTouch }));

  const knob = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  return (
    <Pressable
      role="switch"
      label={label}
      checked={isToggle}
      disabled={disable}
      hitSlop={hitSlop}
      activeOpacity={1}
      style={[styles.track, isToggle && styles.trackOn]}
      onPress={handleTouch}
    >
      <Animated.View style={[styles.knob, isToggle && styles.knobOn, knob]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  track: {
    width: ratioW(32),
    height: ratioW(20),
    paddingHorizontal: ratioW(2),
    justifyContent: 'center',
    borderRadius: ratioW(10),
    backgroundColor: CommonColors.gray3,
  },
  trackOn: { backgroundColor: CommonColors.orange5 },
  knob: {
    width: ratioW(16),
    height: ratioW(16),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.B_W,
  },
  knobOn: { backgroundColor: CommonColors.orange4 },
});
