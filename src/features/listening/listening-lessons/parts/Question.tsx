/*
 * Shows the text of a question, and turns its underscores into a blank or into highlights if the
 * step asks for it.
 */
import { StyleSheet } from 'react-native';

import { HighLightText } from '#/components/sentences/HighLightText';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

/** What underscores mean in a question: the first one is a blank, or each pair highlights a phrase. */
export type Underscore = 'blank' | 'mark';

interface Props {
  text?: string;
  underscore?: Underscore;
}

/**
 * Shared by both branches, so a question looks the same with and without highlights.
 */
const LOOK = { size: 20, weight: 'semibold' } as const;

export function Question({ text = '', underscore }: Props) {
  if (underscore === 'mark') {
    return (
      <HighLightText {...LOOK} data={text} style={styles.question} highlightStyle={styles.marked} />
    );
  }
  // A string pattern replaces just the first match, so "I _ tea_" becomes "I _____ tea_". Without
  // `underscore`, the text stays as it is.
  return (
    <Text {...LOOK} style={styles.question}>
      {underscore === 'blank' ? text.replace('_', '_____') : text}
    </Text>
  );
}

const styles = StyleSheet.create({
  question: {
    marginTop: ratioH(12),
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(30),
    textAlign: 'center',
  },
  marked: { color: CommonColors.jade_green },
});
