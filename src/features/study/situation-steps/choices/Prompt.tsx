import { StyleSheet } from 'react-native';

import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

const strong = { ...Fonts.BeVietnamProSemiBold, color: CommonColors.blue1 };

/** Capitals change the names of the tags too. */
const TITLE = { B: strong };
const SENTENCE = { b: strong };

/** The line that says what to do. */
export const Title = ({ text }: { text?: string }) =>
  !!text && (
    <GlobalLookupHighlightText
      accessibilityRole="header"
      size={12}
      weight="semibold"
      style={styles.title}
      customLookup={TITLE}
    >
      {text.toUpperCase()}
    </GlobalLookupHighlightText>
  );

interface SentenceProps {
  text?: string;
  /** Of the words around those that the question is about. */
  faint?: string;
}

export const Sentence = ({ text, faint = CommonColors.B_W }: SentenceProps) =>
  !!text && (
    <GlobalLookupHighlightText
      size={24}
      weight="semibold"
      style={[styles.sentence, text.includes('<b>') && { color: faint }]}
      customLookup={SENTENCE}
    >
      {text}
    </GlobalLookupHighlightText>
  );

const styles = StyleSheet.create({
  title: {
    lineHeight: ratioW(18),
    paddingHorizontal: ratioW(24),
    color: CommonColors.gray4,
    textAlign: 'center',
  },
  sentence: { lineHeight: ratioW(36), paddingHorizontal: ratioW(24), textAlign: 'center' },
});
