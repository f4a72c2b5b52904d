import { StyleSheet } from 'react-native';

import { HighLightText } from '#/components/sentences/HighLightText';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface TipProps {
  text?: string;
  /** Whether underscores are shown as they are. By default, the text between two of them is highlighted. */
  isPlain?: boolean;
}

/** The explanation in a `TipSheet`. */
export const TipText = ({ text = '', isPlain = false }: TipProps) =>
  isPlain ? (
    <Text size={16} style={styles.tips}>
      {text}
    </Text>
  ) : (
    <HighLightText size={16} data={text} style={styles.tips} highlightStyle={styles.marked} />
  );

/** The sentence that a `TipSheet` explains. */
export const TipSentence = ({ text, size = 20 }: { text?: string; size?: number }) =>
  !!text && (
    <Text size={size} weight="semibold" style={styles.sentence}>
      {text}
    </Text>
  );

const styles = StyleSheet.create({
  tips: { lineHeight: ratioW(24), color: CommonColors.gray1, textAlign: 'center' },
  marked: { color: CommonColors.jade_green },
  sentence: { textAlign: 'center' },
});
