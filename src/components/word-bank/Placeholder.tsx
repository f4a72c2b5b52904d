import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';

import { colors } from './colors';

export interface PlaceholderProps {
  style?: StyleProp<ViewStyle>;
  text?: string;
  fontSize?: number;
}

/** The slot that a word leaves in the bank when it moves to the answer. It still shows the word. */
export function Placeholder({ style, text, fontSize = 16 }: PlaceholderProps) {
  return (
    <View aria-hidden style={[styles.slot, style]}>
      <Text numberOfLines={2} style={[styles.text, { fontSize }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  slot: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.slot,
  },
  text: { color: CommonColors.text4, textAlign: 'center' },
});
