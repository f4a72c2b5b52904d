import type { Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { absoluteStyle } from '#/theme/sizes';

import { Text } from './Text';

interface Props extends Omit<TextInputProps, 'multiline' | 'style' | 'value'> {
  value: string;
  /** The style of the box around the text. Set the field's minimum and maximum height here. */
  style: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
}

/** A text field that grows with its text. */
export const GrowingField = ({ value, style, textStyle, ...field }: Props) => (
  <View style={[styles.box, style]}>
    {/* An invisible copy of the text gives the field its height, because text fields grow differently on
        each platform. */}
    <Text aria-hidden style={[textStyle, styles.measure]}>{`${value} `}</Text>
    <TextInput
      multiline
      autoCorrect={false}
      spellCheck={false}
      allowFontScaling={false}
      underlineColorAndroid="transparent"
      value={value}
      style={[styles.bare, textStyle, styles.input]}
      {...field}
    />
  </View>
);

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  measure: { opacity: 0 },
  // Phones give text fields a padding of their own, which the copy doesn't have.
  bare: { padding: 0 },
  input: {
    position: 'absolute',
    ...absoluteStyle,
    textAlignVertical: 'top',
    includeFontPadding: false,
  },
});
