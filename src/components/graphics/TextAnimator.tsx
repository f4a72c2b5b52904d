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

/** Words by their places, from 0; both ends belong to it. */
export interface WordSpan {
  start: number;
  end: number;
}

interface Props {
  /** A list stands for as many words that nobody knows yet. */
  content?: string | readonly unknown[];
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Milliseconds in which a word appears. The next one starts after a fifth of them. */
  duration: number;
  highlightColor?: string;
  highlightSegments?: readonly WordSpan[];
  /** Once, when the last word is there. */
  onFinish?: () => void;
}

/** Points that a word rises while it fades in. */
const RISE = 5;

/** Two spaces in a row have an empty word between them, which takes its time like any other. */
function wordsOf(content: Props['content']) {
  if (typeof content !== 'string') return Array.isArray(content) ? content.map(() => '...') : [];
  return content.trim() ? content.trim().split(' ') : [];
}

/** Reveals a text word by word. To tell another text it is mounted anew, under another `key`. */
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
  /** Milliseconds since the first word has started. */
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
      {/* Screen readers get one sentence. */}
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
  // The words come to rest where a text without motion would stand.
  words: { top: RISE, flexDirection: 'row', flexWrap: 'wrap' },
  // A name may be longer than the line.
  word: { maxWidth: '100%' },
  sentence: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0.01 },
});
