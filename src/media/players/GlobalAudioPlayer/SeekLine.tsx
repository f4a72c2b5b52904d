import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { dragKnob, KNOB, knobAt, LINE } from './seek-line';

interface Props {
  /** Both times are in seconds. */
  time: number;
  duration: number;
  isPlaying: boolean;
  /** Whether the learner can seek. Only then does the line have a knob. */
  isOpen: boolean;
  onPressWhenNotActive?: () => void;
  onGrab: () => void;
  onDrag: (time: number) => void;
  onDrop: (time: number) => void;
}

/** Progress events come every 250 ms. In between, the line moves smoothly. */
const GLIDE = { duration: 250, easing: Easing.linear };
const HELD = 1.5;
/** How far from the middle of the knob a finger still grabs it, in design units. */
const REACH = 70;
const UNIT = ratioW(1);

/**
 * A line that shows how much of the audio has been played, with a knob to seek. The knob follows the finger
 * even while the rest of the app is busy.
 */
export function SeekLine({
  time,
  duration,
  isPlaying,
  isOpen,
  onPressWhenNotActive,
  onGrab,
  onDrag,
  onDrop,
}: Props) {
  const place = useSharedValue(0);
  const start = useSharedValue(0);
  const scale = useSharedValue(1);
  const isGrabbed = useSharedValue(false);
  const [isHeld, setHeld] = useState(false);

  const follow = useEffectEvent(() => {
    if (isHeld) return;
    const next = knobAt(time, duration);
    place.set(isPlaying ? withTiming(next, GLIDE) : next);
  });
  useEffect(() => follow(), [time, duration]);

  const grab = () => {
    setHeld(true);
    onGrab();
  };
  const letGo = (position: number) => {
    setHeld(false);
    onDrop(position);
  };

  const drag = Gesture.Pan()
    .enabled(isOpen)
    .activeOffsetX([-1, 1])
    .onStart(({ x }) => {
      isGrabbed.set(Math.abs(x / UNIT - place.get()) <= REACH);
      if (!isGrabbed.get()) return;
      start.set(place.get());
      scale.set(withTiming(HELD, { duration: 100 }));
      scheduleOnRN(grab);
    })
    .onUpdate(({ translationX }) => {
      if (!isGrabbed.get()) return;
      const knob = dragKnob(start.get(), translationX / UNIT, duration);
      place.set(knob.place);
      scheduleOnRN(onDrag, knob.time);
    })
    .onEnd(({ translationX }) => {
      if (!isGrabbed.get()) return;
      scale.set(withTiming(1, { duration: 100 }));
      scheduleOnRN(letGo, dragKnob(start.get(), translationX / UNIT, duration).time);
    });

  const played = useAnimatedStyle(() => ({ width: (place.get() + KNOB / 2) * UNIT }));
  const knob = useAnimatedStyle(() => ({
    transform: [{ translateX: (place.get() - KNOB / 2) * UNIT }, { scale: scale.get() }],
  }));

  return (
    <GestureDetector gesture={drag}>
      <View testID="seek-line" style={styles.area}>
        <View style={styles.line}>
          <Animated.View style={[styles.played, played]} />
        </View>
        {isOpen && <Animated.View style={[styles.knob, knob]} />}
        {!isOpen && onPressWhenNotActive && (
          <Pressable label="Tua" style={StyleSheet.absoluteFill} onPress={onPressWhenNotActive} />
        )}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  // Higher than the visible line, so that it is easy to touch.
  area: { width: ratioW(LINE), height: ratioW(36), justifyContent: 'center' },
  line: {
    height: ratioW(4),
    borderRadius: ratioW(2),
    overflow: 'hidden',
    backgroundColor: CommonColors.gray3,
  },
  played: { height: '100%', backgroundColor: CommonColors.blue1 },
  knob: {
    position: 'absolute',
    width: ratioW(KNOB),
    height: ratioW(KNOB),
    borderRadius: ratioW(KNOB / 2),
    backgroundColor: CommonColors.blue1,
  },
});
