import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { plainText } from '#/utils/texts';

import type { Mark } from '../../hidden-words/sentence';
import { revealMask, showsAll, type PracticeSegment, type Step } from './practice';

interface WordProps {
  word: string;
  type: PracticeSegment['type'];
  step: Step;
  isMatched: boolean;
  isBeforeBlank: boolean;
}

/** A single word. It never breaks across lines. */
function Word({ word, type, step, isMatched, isBeforeBlank }: WordProps) {
  const [luck] = useState(Math.random);
  const characters = [...plainText(word)];
  const mask = revealMask(characters.length, type, step, luck);
  const letters = [styles.letters, isMatched && styles.matched];
  // Between words that are drawn as underlines, the gap must be wider to be noticed.
  const gap = isBeforeBlank && (showsAll(step) ? styles.gap : styles.wideGap);

  if (!mask.includes(false)) {
    return (
      <Text size={16} weight="semibold" style={[letters, gap]}>
        {word}
      </Text>
    );
  }
  return (
    <View
      accessible
      role="img"
      aria-label={characters.map((character, at) => (mask[at] ? character : '_')).join('')}
      style={[styles.cells, gap]}
    >
      {characters.map((character, at) =>
        mask[at] ? (
          <Text key={at} size={16} weight="semibold" style={letters}>
            {character}
          </Text>
        ) : (
          <View key={at} style={styles.underline} />
        ),
      )}
    </View>
  );
}

interface Props {
  data: PracticeSegment;
  step: Step;
  /** For each word, whether it was said. Such words are shown in green. */
  marks: readonly Mark[];
}

/** The words of a segment as separate elements, so that a line can break between them. */
export function TextPracticeWord({ data: { text, type }, step, marks }: Props) {
  // If the segment begins with a space, its first word is empty.
  const units = [...text.matchAll(/(\S*)(\s+|$)/g)].filter(([unit]) => unit);
  return units.map(([, word = '', blank], place) => (
    <Word
      key={place}
      word={word}
      type={type}
      step={step}
      isMatched={!!marks[place]}
      isBeforeBlank={!!blank}
    />
  ));
}

const LINE = ratioW(24);

const styles = StyleSheet.create({
  letters: { lineHeight: LINE, color: CommonColors.text6 },
  matched: { color: CommonColors.green },
  gap: { marginRight: ratioW(4) },
  wideGap: { marginRight: ratioW(11) },
  cells: { flexDirection: 'row', alignItems: 'flex-end', height: LINE, gap: 2 },
  underline: {
    width: 10,
    height: 2,
    marginBottom: ratioW(5),
    backgroundColor: CommonColors.text6,
  },
});
