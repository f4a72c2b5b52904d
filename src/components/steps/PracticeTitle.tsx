import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { GradientText } from '../graphics/GradientText';
import { Icon } from '../graphics/Icon';

interface Props {
  text: string;
  colors: readonly string[];
}

/** Over a phrase that is to be said, in glowing capitals. */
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
  // A line as high as its accents: the gradient ends with it.
  capitals: { lineHeight: ratioW(26), textTransform: 'uppercase' },
});
