import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { Text } from '#/components/Text';
import { measureRow, type Box } from '#/components/word-bank/measure-row';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { plusSigns, SIGN } from './plus-signs';
import { LABEL_ROOM, RoleLabel } from './RoleLabel';
import { readHighlight, type Part } from './sentence';
import { LINE, sentenceText } from './sentence-text';

interface Props {
  /**
   * The sentence. Two "_" enclose its key group, the words that the exercise explains. "|" separates the
   * parts of the key group.
   */
  highlight?: string;
  /** The grammatical roles of the parts, joined by "+". */
  structure?: string;
  isRight: boolean;
}

const WRONG_RED = '#D83232';
/** How many milliseconds after the first label the others appear. */
const OTHERS_AFTER = 150;
/**
 * How a wrong key group shakes: its horizontal offsets, each with the milliseconds it takes to get there.
 */
const SHAKE = [
  [-3, 45],
  [3, 55],
  [-3, 55],
  [3, 55],
  [-3, 55],
  [0, 45],
] as const;

/**
 * The sentence after the learner has placed the word. If the place was right, labels name the grammatical
 * roles of its words. The labels reach up to `LABEL_ROOM` into the space above the sentence.
 */
export function ResultSentence({ highlight, structure, isRight }: Props) {
  const { before, parts, after } = readHighlight(highlight, isRight ? structure : undefined);
  const plain = (word: string, index: number) => (
    <Text key={index} style={styles.word}>
      {word}
    </Text>
  );

  return (
    <View style={styles.sentence}>
      {/* Keeps the first line as high on the screen as the question's first line was, with or without
          labels. */}
      <View style={styles.strut} />
      {before.map(plain)}
      <KeyGroup parts={parts} isRight={isRight} />
      {after.map(plain)}
    </View>
  );
}

/**
 * The highlighted parts of the sentence. Each is at least as wide as its label, so that labels never
 * overlap.
 */
function KeyGroup({ parts, isRight }: { parts: Part[]; isRight: boolean }) {
  const row = useRef<View>(null);
  const [boxes, setBoxes] = useState<Box[]>([]);
  const [labelWidths, setLabelWidths] = useState<Record<number, number>>({});
  // Measures all parts when the row changes, because browsers don't report a part that has only moved.
  const measure = () => row.current && setBoxes(measureRow(row.current).boxes);
  const signs = plusSigns(
    boxes,
    parts.map((_, index) => labelWidths[index]),
  );

  const offset = useSharedValue(0);
  useEffect(() => {
    if (isRight) return;
    offset.set(withSequence(...SHAKE.map(([to, duration]) => withTiming(to, { duration }))));
  }, [isRight, offset]);
  const shaking = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  return (
    <Animated.View style={[styles.group, shaking]}>
      <View ref={row} style={styles.parts} onLayout={measure}>
        {parts.map(({ text, label, head, tail }, index) => (
          <View key={index} collapsable={false} style={styles.part}>
            {!!label && (
              <View style={styles.label}>
                <RoleLabel
                  text={label}
                  delay={index && OTHERS_AFTER}
                  onWidth={(width) => setLabelWidths((known) => ({ ...known, [index]: width }))}
                />
              </View>
            )}
            <Text style={styles.word}>
              {head}
              <Text style={isRight ? !!label && styles.right : styles.wrong}>{text}</Text>
              {tail}
            </Text>
          </View>
        ))}
      </View>
      {signs.map(({ x, y }, index) => (
        <Text key={index} aria-hidden style={[styles.sign, { left: x - SIGN / 2, top: y }]}>
          +
        </Text>
      ))}
    </Animated.View>
  );
}

const wrapping = {
  flexDirection: 'row',
  flexWrap: 'wrap',
  justifyContent: 'center',
  alignItems: 'flex-end',
} as const;

const styles = StyleSheet.create({
  sentence: {
    ...wrapping,
    marginTop: -LABEL_ROOM,
    paddingHorizontal: ratioW(16),
  },
  strut: { height: LABEL_ROOM + LINE },
  group: { maxWidth: '100%' },
  parts: wrapping,
  part: { alignItems: 'center', maxWidth: '100%' },
  // Leaves room for a plus sign between two labels.
  label: { maxWidth: '100%', paddingHorizontal: 11 },
  word: {
    ...sentenceText,
    maxWidth: '100%',
    paddingHorizontal: ratioW(3),
    paddingVertical: (LINE - sentenceText.lineHeight) / 2,
  },
  right: { color: CommonColors.green },
  wrong: { color: WRONG_RED },
  sign: {
    ...sentenceText,
    position: 'absolute',
    width: SIGN,
    lineHeight: SIGN,
    color: CommonColors.blue1,
  },
});
