import { createContext, use } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { Text } from '#/components/Text';

import { colors } from './colors';

/** What a word bank passes to each of its chips. */
export const WordContext = createContext({ wordHeight: 55, text: '', wordGap: 4 });

interface Props {
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** What a chip looks like. A phrase that is wider than the bank wraps inside its chip. */
export function Word({ containerStyle, textStyle }: Props) {
  const { wordHeight, text, wordGap } = use(WordContext);
  return (
    <View
      style={[
        styles.chip,
        { height: wordHeight, marginHorizontal: wordGap, marginBottom: 2 * wordGap },
        containerStyle,
      ]}
    >
      <Text numberOfLines={2} style={[styles.text, textStyle]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: colors.white,
    boxShadow: '0 1px 2px #0000000D',
  },
  text: { fontSize: 16, textAlign: 'center' },
});
