import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  clamp,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { LineEnd } from '#/components/LineEnd';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import type { Phase } from './notice';

interface Props {
  icon: ReactNode;
  message: string;
  /**
   * The first part of a structure, the joining sign and the second part, such as "I am", "+" and "V-ing".
   */
  parts: readonly (string | undefined)[];
  phase: Phase;
  duration: number;
}

/** How far the bubble slides in from the left, and how far each part of the structure rises, in points. */
const SLIDE = 40;
const RISE = 3;

/** A value that starts at `from`, and animates to `to` whenever `to` changes. */
function useEased(from: number, to: number, duration: number) {
  const value = useSharedValue(from);
  useEffect(() => value.set(withTiming(to, { duration })), [value, to, duration]);
  return value;
}

/** The speech bubble of one notice, with its icon. It enters when it mounts. */
export function NoticeBubble({ icon, message, parts, phase, duration }: Props) {
  const entered = useEased(0, 1, duration);
  const partsShown = useEased(0, phase === 'appear' ? 0 : parts.length, duration);
  const messageShown = useEased(1, phase === 'messageOut' ? 0 : 1, duration);

  const sliding = useAnimatedStyle(() => ({
    opacity: entered.get(),
    transform: [{ translateX: (entered.get() - 1) * SLIDE }],
  }));
  const growing = useAnimatedStyle(() => ({ transform: [{ scale: entered.get() }] }));
  const fading = useAnimatedStyle(() => ({ opacity: messageShown.get() }));

  const texts = parts.map((part) => part?.trim());
  return (
    <View accessible accessibilityRole="alert" accessibilityLiveRegion="polite" style={styles.row}>
      <Animated.View style={[styles.bubble, sliding]}>
        <Animated.View style={[styles.message, fading]}>
          <Text size={12} weight="semibold" style={styles.text}>
            {message}
          </Text>
        </Animated.View>
        {texts.some(Boolean) && (
          <View style={styles.parts}>
            {texts.map(
              (text, index) =>
                !!text && <Part key={index} text={text} index={index} shown={partsShown} />,
            )}
            <LineEnd gap={GAP} />
          </View>
        )}
      </Animated.View>
      <Animated.View style={[styles.icon, growing]}>{icon}</Animated.View>
    </View>
  );
}

interface PartProps {
  text: string;
  index: number;
  /** How many parts have appeared so far. */
  shown: SharedValue<number>;
}

function Part({ text, index, shown }: PartProps) {
  const rising = useAnimatedStyle(() => {
    const progress = clamp(shown.get() - index, 0, 1);
    return { opacity: progress, transform: [{ translateY: (1 - progress) * RISE }] };
  });
  const backgroundColor = BLOCKS[index];

  return (
    <Animated.View
      style={[styles.part, backgroundColor && [styles.block, { backgroundColor }], rising]}
    >
      <Text
        size={12}
        weight="semibold"
        style={[styles.text, backgroundColor ? styles.onBlock : styles.sign]}
      >
        {text}
      </Text>
    </Animated.View>
  );
}

/**
 * The background colours of a structure's two parts, as in its introduction. The joining sign between them
 * has no background.
 */
const BLOCKS = [CommonColors.jade_green1, undefined, CommonColors.blue1];

/** How far the icon sticks out of the bubble's left edge. */
const ICON_OUTSIDE = ratioW(30);
const LINE = ratioW(15);
const GAP = ratioW(4);
const LINE_GAP = ratioW(2);

const styles = StyleSheet.create({
  row: {
    maxWidth: '100%',
    minHeight: ratioW(56),
    justifyContent: 'center',
    paddingLeft: ICON_OUTSIDE,
    pointerEvents: 'none',
  },
  icon: { position: 'absolute', left: 0 },
  bubble: {
    minHeight: ratioW(40),
    justifyContent: 'center',
    gap: ratioW(3),
    paddingVertical: ratioW(6),
    paddingLeft: ratioW(36),
    paddingRight: ratioW(14),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.yellow6,
  },
  message: { minHeight: LINE },
  text: { lineHeight: LINE },
  parts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: GAP,
    marginTop: -LINE_GAP,
  },
  part: { marginTop: LINE_GAP },
  block: {
    flexShrink: 1,
    paddingVertical: ratioW(2),
    paddingHorizontal: ratioW(6),
    borderRadius: ratioW(6),
  },
  onBlock: { color: CommonColors.white },
  sign: Fonts.BeVietnamProBold,
});
