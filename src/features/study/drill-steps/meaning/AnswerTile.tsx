import { useRef, useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { useTimers } from '#/hooks/timers';
import { ratioW } from '#/theme/scale';

import { tileLook, type TileState } from './tile-look';

export interface TilePress<Item> {
  item: Item;
  /** Shows the verdict and the meaning on the tile. Only the first call counts. */
  callShowAnswer: (verdict: { isRight?: boolean }) => void;
  /** Starts the countdown until the tile fades. To be called once the tap is accepted. */
  onClick: () => void;
}

interface Props<Item> {
  enText?: string;
  /** Shown under the label together with the verdict. */
  viText?: string;
  item: Item;
  onPress?: (press: TilePress<Item>) => void;
  disabled?: boolean;
  answerButtonsProp?: StyleProp<ViewStyle>;
  /** Fades and disables the tile two seconds after an accepted tap. */
  isHideAfterFinish?: boolean;
}

const FADE_AFTER = 2000;

/** When the verdict appears, the label first jumps down by its own height minus this many points. */
const PEEK = 3;
/**
 * How the label then returns to its place: pairs of an offset and the milliseconds it takes to get there.
 * After a right answer it rises, after a wrong one it wobbles.
 */
const RISE = [[0, 450]] as const;
const WOBBLE = [
  [-3, 390],
  [2, 130],
  [0, 130],
] as const;

/** A tile with one answer. The parent component judges the tap, and the tile shows the verdict. */
export function AnswerTile<Item>({
  enText,
  viText,
  item,
  onPress,
  disabled = false,
  answerButtonsProp,
  isHideAfterFinish = false,
}: Props<Item>) {
  const after = useTimers();
  const [verdict, setVerdict] = useState<TileState['verdict']>();
  const [hasWaited, setWaited] = useState(false);
  const isRevealed = useRef(false);
  const labelHeight = useRef(0);
  const offset = useSharedValue(0);
  const rising = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  function callShowAnswer({ isRight }: { isRight?: boolean }) {
    if (isRevealed.current) return;
    isRevealed.current = true;
    setVerdict({ isRight });
    const moves = (isRight ? RISE : WOBBLE).map(([to, duration]) => withTiming(to, { duration }));
    offset.set(withSequence(withTiming(labelHeight.current - PEEK, { duration: 0 }), ...moves));
  }
  const onClick = () => void after(FADE_AFTER, () => setWaited(true));

  const isFaded = isHideAfterFinish && hasWaited;
  const look = tileLook({ verdict, isFaded, isDisabled: disabled });

  return (
    <Pressable
      label={verdict && `${enText}: ${verdict.isRight ? 'đúng' : 'sai'}`}
      activeOpacity={0.7}
      disabled={disabled || isFaded}
      style={[styles.box, look.box, answerButtonsProp]}
      onPress={() => onPress?.({ item, callShowAnswer, onClick })}
    >
      <Animated.View
        style={rising}
        onLayout={({ nativeEvent }) => {
          labelHeight.current = nativeEvent.layout.height;
        }}
      >
        <Text size={16} weight="semibold" style={[styles.label, look.label]}>
          {enText}
        </Text>
      </Animated.View>
      {verdict && !!viText && (
        <Text size={14} style={[styles.label, { color: look.label.color }]}>
          {viText}
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  // The border is always there, so that nothing shifts when the verdict colours it.
  box: {
    minHeight: ratioW(64),
    justifyContent: 'center',
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(12),
    borderWidth: 1,
    overflow: 'hidden',
  },
  label: { lineHeight: ratioW(24), textAlign: 'center' },
});
