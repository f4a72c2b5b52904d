import { StyleSheet } from 'react-native';

import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { plainText } from '#/utils/texts';

const strong = { ...Fonts.BeVietnamProSemiBold, color: CommonColors.blue1 };

/** The title is shown in capitals, which turns its `b` tags into `B` tags. */
const TITLE = { B: strong };
const SENTENCE = { b: strong };

/** The instruction above a question. */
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
  /** The colour of the other words if some are highlighted. */
  faint?: string;
}

export const Sentence = ({ text, faint = CommonColors.B_W }: SentenceProps) =>
  !!text && (
    <GlobalLookupHighlightText
      size={24}
      weight="semibold"
      style={[styles.sentence, plainText(text).includes('<b>') && { color: faint }]}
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
