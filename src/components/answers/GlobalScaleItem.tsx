import { useEffect, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';

import { Gradient } from '#/components/graphics/Gradient';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';

interface Props {
  /** Draws the content of the card. Receives `isClick`. */
  icon: (isClick: boolean) => ReactNode;
  /** The card's name for screen readers. */
  label: string;
  /** Shows the card as playing: larger, and in the colours of `colorsActive`. */
  isClick?: boolean;
  handleClick?: () => void;
  colorsActive?: readonly string[];
  colorsSelected?: readonly string[];
  /** Ignores presses while the recording is playing, so that the learner can't stop it. */
  watchFullVideo?: boolean;
  /** Blocks presses, and shrinks the card to its normal size. */
  disable?: boolean;
  disableTouch?: boolean;
  styleShadow?: StyleProp<ViewStyle>;
}

const CHOSEN_SCALE = 1.25;
const PLAIN = [CommonColors.white1, CommonColors.white1];

/** A play button in the shape of a card. It is larger while its recording is playing. */
export function GlobalScaleItem({
  icon,
  label,
  isClick = false,
  handleClick,
  colorsActive = PLAIN,
  colorsSelected = PLAIN,
  watchFullVideo = false,
  disable = false,
  disableTouch = false,
  styleShadow,
}: Props) {
  const scale = useSharedValue(1);
  useEffect(() => scale.set(withSpring(isClick ? CHOSEN_SCALE : 1)), [isClick, scale]);
  useEffect(() => {
    if (disable) scale.set(withSpring(1));
  }, [disable, scale]);
  const scaling = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));

  const isBlocked = disable || disableTouch || (watchFullVideo && isClick);
  const shadow = isClick ? CommonColors.white1 : CommonColors.white;
  return (
    <Animated.View style={scaling}>
      <Pressable
        label={label}
        disabled={isBlocked}
        onPress={handleClick}
        style={[styles.card, { boxShadow: `0 5px 5px ${shadow}3B` }, styleShadow]}
      >
        <Gradient
          colors={isClick ? colorsActive : colorsSelected}
          locations={[0.2541, 0.9479]}
          angle={286}
          style={styles.face}
        >
          {icon(isClick)}
        </Gradient>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { width: ratioW(96), height: ratioW(64), borderRadius: ratioW(24) },
  face: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: ratioW(24) },
});
