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
  /** Of the box around the text, with its least and its greatest height. */
  style: StyleProp<ViewStyle>;
  textStyle: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
}

/** A text field that is as high as what has been typed. */
export const GrowingField = ({ value, style, textStyle, ...field }: Props) => (
  <View style={[styles.box, style]}>
    {/* Gives the field the height of its text, which no platform does alike. */}
    <Text aria-hidden style={[textStyle, styles.measure]}>{`${value} `}</Text>
    <TextInput
      multiline
      autoCorrect={false}
      spellCheck={false}
      allowFontScaling={false}
      underlineColorAndroid="transparent"
      value={value}
      style={[textStyle, styles.input]}
      {...field}
    />
  </View>
);

const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  measure: { opacity: 0 },
  input: {
    position: 'absolute',
    ...absoluteStyle,
    textAlignVertical: 'top',
    includeFontPadding: false,
  },
});
