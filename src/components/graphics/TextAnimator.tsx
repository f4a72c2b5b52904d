import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { Text } from '../Text';

/** A range of words, by their positions from 0. It includes both ends. */
export interface WordSpan {
  start: number;
  end: number;
}

interface Props {
  /** The text. If it is a list, each element shows as "...". */
  content?: string | readonly unknown[];
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** How long a word takes to appear, in milliseconds. The next word starts after a fifth of that time. */
  duration: number;
  highlightColor?: string;
  highlightSegments?: readonly WordSpan[];
  /** Called once, when the last word has appeared. */
  onFinish?: () => void;
}

/** How far a word rises while it fades in, in points. */
const RISE = 5;

/**
 * Splits the text into words. Two spaces in a row have an empty word between them, which takes as long as
 * any other.
 */
function wordsOf(content: Props['content']) {
  if (typeof content !== 'string') return Array.isArray(content) ? content.map(() => '...') : [];
  return content.trim() ? content.trim().split(' ') : [];
}

/** Reveals a text word by word. To reveal another text, mount it again with another `key`. */
export function TextAnimator({
  content,
  textStyle,
  style,
  duration,
  highlightColor,
  highlightSegments = [],
  onFinish,
}: Props) {
  const words = wordsOf(content);
  /** Milliseconds since the first word has started to appear. */
  const time = useSharedValue(0);
  const finish = useEffectEvent(() => onFinish?.());

  const begin = useEffectEvent(() => {
    const total = words.length && ((words.length - 1) / 5 + 1) * duration;
    const timing = { duration: total, easing: Easing.linear, reduceMotion: ReduceMotion.Never };
    time.set(withTiming(total, timing));
    return setTimeout(() => finish(), total);
  });
  useEffect(() => {
    const timer = begin();
    return () => clearTimeout(timer);
  }, []);

  const isHighlighted = (index: number) =>
    highlightSegments.some(({ start, end }) => start <= index && index <= end);

  return (
    <View style={[styles.words, style]}>
      {/* The whole sentence, for screen readers. */}
      <Text style={styles.sentence}>{words.join(' ')}</Text>
      {words.map((word, index) => (
        <Word key={index} time={time} startsAt={(index * duration) / 5} duration={duration}>
          <Text style={[textStyle, isHighlighted(index) && { color: highlightColor }]}>
            {`${word} `}
          </Text>
        </Word>
      ))}
    </View>
  );
}

interface WordProps {
  time: SharedValue<number>;
  startsAt: number;
  duration: number;
  children: React.ReactNode;
}

function Word({ time, startsAt, duration, children }: WordProps) {
  const appearing = useAnimatedStyle(() => {
    const shown = Math.min(Math.max((time.value - startsAt) / duration, 0), 1);
    return { opacity: shown, transform: [{ translateY: -RISE * shown }] };
  });
  return (
    <Animated.View aria-hidden style={[styles.word, appearing]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // Every word rises by `RISE`. This offset makes it end where a still text would be.
  words: { top: RISE, flexDirection: 'row', flexWrap: 'wrap' },
  // Wraps a word that is longer than the line, such as a long name.
  word: { maxWidth: '100%' },
  sentence: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0.01 },
});
