import { StyleSheet, View } from 'react-native';

import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export interface Example {
  sentence_en_example?: string;
  sentence_vi_example?: string;
  /** A note shown under the two sentences. */
  sentence_example_description?: string;
}

/**
 * An example of how the wrongly chosen answer is really used. Renders nothing without an English sentence.
 */
export function HintExample({
  sentence_en_example: english,
  sentence_vi_example: vietnamese,
  sentence_example_description: note,
}: Example) {
  if (!english) return null;
  return (
    <View style={styles.block}>
      <Text size={12} weight="semibold" style={styles.caption}>
        VÍ DỤ
      </Text>
      <View style={styles.box}>
        {/* The font comes from the style. If it came from a tag around the sentence, the sentence's own
            tags would show as text, because tags can't be nested. */}
        <GlobalLookupHighlightText size={16} style={[styles.line, styles.english]}>
          {english}
        </GlobalLookupHighlightText>
        {!!vietnamese && (
          <Text size={14} style={[styles.line, styles.vietnamese]}>
            {vietnamese}
          </Text>
        )}
        {!!note && (
          <Text size={14} style={[styles.line, styles.note]}>
            {note}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: ratioW(8) },
  caption: { color: '#FF8A01' },
  box: {
    gap: ratioW(4),
    padding: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.gray3,
  },
  line: { lineHeight: ratioW(22) },
  english: { fontStyle: 'italic', color: CommonColors.jade_green },
  vietnamese: { fontStyle: 'italic', color: '#78909C' },
  note: { color: '#455A64' },
});
