import { useEffect, useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { LearningChoiceOption } from '#/features/course/learning-plans/records';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { ARRIVAL, SWING, type Side } from './cooking';

/** How far an arm and its option move to be out of sight, in points. */
const AWAY = ratioW(200);
/**
 * How far an arm turns while it swings away, in degrees, and how long it takes to turn there and back, in
 * milliseconds.
 */
const TURN = 45;
const TURN_MS = 700;
const RETURN_MS = 300;

interface Props {
  side: Side;
  isAway: boolean;
  /** The option that the arm holds out. A press on the option or on the arm takes it. */
  option?: LearningChoiceOption;
  isTaken: boolean;
  disabled: boolean;
  onTake: (option: LearningChoiceOption, from: View | null) => void;
}

/**
 * One of the mascot's arms. It comes in from its side of the screen. After each answer, one of the two arms
 * swings away.
 */
export function Arm({ side, isAway, option, isTaken, disabled, onTake }: Props) {
  const box = useRef<View>(null);
  const away = useSharedValue(1);
  const turn = useSharedValue(0);
  const outwards = side === 'left' ? -1 : 1;

  useEffect(() => {
    away.set(withTiming(isAway ? 1 : 0, { duration: isAway ? SWING : ARRIVAL }));
    if (!isAway) return;
    turn.set(
      withSequence(withTiming(1, { duration: TURN_MS }), withTiming(0, { duration: RETURN_MS })),
    );
  }, [away, turn, isAway]);

  const swinging = useAnimatedStyle(() => ({
    transform: [
      { translateX: outwards * AWAY * away.get() },
      { rotate: `${-outwards * TURN * turn.get()}deg` },
    ],
  }));
  const picture = side === 'left' ? Pictures.img_left_arm : Pictures.img_right_arm;
  const arm = <Image source={picture} style={[styles.arm, styles[side]]} />;

  return (
    <Animated.View style={[styles.half, swinging]}>
      {option ? (
        <Pressable
          label={option.text ?? ''}
          activeOpacity={0.9}
          disabled={disabled}
          onPress={() => onTake(option, box.current)}
        >
          <View ref={box} style={[styles.box, isTaken && styles.taken]}>
            <Image source={{ uri: option.icon }} style={styles.icon} resizeMode="contain" />
            <Text size={16} weight="semibold" style={styles.text}>
              {option.text}
            </Text>
          </View>
          {arm}
        </Pressable>
      ) : (
        <View style={styles.emptyHand}>{arm}</View>
      )}
    </Animated.View>
  );
}

const BOX = ratioW(148);

const styles = StyleSheet.create({
  emptyHand: { paddingTop: BOX },
  half: { width: '50%', justifyContent: 'center' },
  box: {
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(8),
    height: BOX,
    marginHorizontal: ratioW(12),
    padding: ratioW(12),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(4)}px ${ratioW(16)}px ${CommonColors.shadow}`,
  },
  taken: { opacity: 0 },
  icon: { width: ratioW(72), height: ratioW(72) },
  text: { lineHeight: ratioW(22), textAlign: 'center' },
  arm: { width: ratioW(150), height: ratioW(110), marginTop: -ratioW(20) },
  left: { marginLeft: -ratioW(30) },
  right: { marginRight: -ratioW(30), alignSelf: 'flex-end' },
});
