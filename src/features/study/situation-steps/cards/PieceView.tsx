/*
 * Draws one piece of an explanation, chosen by the piece's name. The name is that of the piece's
 * first field, and the other fields of the same piece are read from the full data. Pieces with a
 * layout of their own have a case, and the rest are plain lines of text.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { ExplanationData } from '../content';
import type { PieceName } from './pieces';

/** The colour of those words of the example sentence that the learner can exchange for others. */
const EXCHANGEABLE = { b: { color: CommonColors.white4 } };

/**
 * Gives `false` for a missing or empty text, so that no empty line takes up space or adds a gap.
 */
const Line = ({ text }: { text?: string }) =>
  !!text && (
    <Text size={16} style={styles.line}>
      {text}
    </Text>
  );

export function PieceView({ name, data }: { name: PieceName; data: ExplanationData }) {
  switch (name) {
    // The piece has this name even if only its text or sound exists, so the picture must be
    // checked separately.
    case 'thumbnail':
      return (
        <View style={styles.opening}>
          {!!data.thumbnail && (
            <GlobalImage
              source={{ uri: data.thumbnail }}
              contentFit="contain"
              style={styles.picture}
            />
          )}
          <Line text={data.text_1} />
        </View>
      );
    case 'question_highlight_en':
      return (
        <View style={styles.chunk}>
          <Text size={24} weight="bold" style={styles.english}>
            {data.question_highlight_en}
          </Text>
          <Text size={16} style={styles.meaning}>
            {data.question_highlight_vi}
          </Text>
        </View>
      );
    // `text_4` belongs to this piece and is shown under the example sentence. The key `b` in the
    // lookup gives the exchangeable words their colour.
    case 'text_3':
      return (
        <View style={styles.example}>
          <Icon name="message" size={ratioW(24)} color={CommonColors.jade_green} />
          <View style={styles.beside}>
            <GlobalLookupHighlightText
              size={16}
              weight="semibold"
              customLookup={EXCHANGEABLE}
              style={styles.sentence}
            >
              {data.text_3}
            </GlobalLookupHighlightText>
            <Line text={data.text_4} />
          </View>
        </View>
      );
    // Only `text_2` and `text_5` get here, and each is the single text field of its piece. A new
    // piece with two fields needs its own case, or its second field would not appear.
    default:
      return <Line text={data[name]} />;
  }
}

const styles = StyleSheet.create({
  opening: { gap: ratioW(16) },
  picture: { width: '100%', aspectRatio: 16 / 9 },
  line: { lineHeight: ratioW(26) },
  chunk: { gap: ratioW(4) },
  english: { lineHeight: ratioW(34), textAlign: 'center', color: CommonColors.jade_green },
  meaning: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.text8 },
  example: {
    flexDirection: 'row',
    gap: ratioW(12),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white1,
  },
  beside: { flex: 1, gap: ratioW(2) },
  sentence: { lineHeight: ratioW(24), color: CommonColors.gray1 },
});
