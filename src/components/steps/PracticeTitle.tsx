import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { GradientText } from '../graphics/GradientText';
import { Icon } from '../graphics/Icon';

interface Props {
  text: string;
  colors: readonly string[];
}

/** The title above a phrase to say aloud, in capitals with a gradient. */
export const PracticeTitle = ({ text, colors }: Props) => (
  <View style={styles.row}>
    <Icon name="mic" size={ratioW(20)} color={CommonColors.orange3} />
    <GradientText
      accessibilityRole="header"
      colors={colors}
      size={16}
      weight="bold"
      style={styles.capitals}
    >
      {text}
    </GradientText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(8) },
  // High enough for the accents, because the gradient is cut off at the edge of the line.
  capitals: { lineHeight: ratioW(26), textTransform: 'uppercase' },
});
