import type { ComponentProps } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { InputText } from '#/components/InputText';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

interface Props extends ComponentProps<typeof InputText> {
  label: string;
  labelStyle?: StyleProp<TextStyle>;
}

/**
 * A labelled text field for forms. By default, spaces are removed from what the learner types. The field
 * always has room for an error message, so that an error doesn't move the rest of the form.
 */
export const FormField = ({ label, labelStyle, inputStyle, ...props }: Props) => (
  <View style={styles.place}>
    <Text size={14} weight="semibold" style={[styles.label, labelStyle]}>
      {label}
    </Text>
    <InputText
      removeSpaceInput
      autoCapitalize="none"
      autoCorrect={false}
      // The form itself moves the focus after Enter. `submitBehavior`, which replaces this prop, does
      // nothing in browsers.
      blurOnSubmit={false}
      styleContainer={styles.frame}
      errorStyle={styles.error}
      inputStyle={[styles.input, !props.value && styles.empty, inputStyle]}
      {...props}
    />
  </View>
);

const LABEL_HEIGHT = ratioW(20);
const FRAME_HEIGHT = ratioW(48);
const ERROR_HEIGHT = 16;

const styles = StyleSheet.create({
  place: {
    minHeight: LABEL_HEIGHT + ratioH(8) + FRAME_HEIGHT + ratioH(4) + ERROR_HEIGHT,
    marginTop: ratioH(24),
    gap: ratioH(8),
  },
  label: { lineHeight: LABEL_HEIGHT, color: CommonColors.text1 },
  frame: { width: '100%', height: FRAME_HEIGHT, borderRadius: ratioW(12), borderWidth: 2 },
  input: { fontSize: 16 },
  empty: Fonts.BeVietnamProRegular,
  error: { marginTop: ratioH(4), fontSize: 12, lineHeight: ERROR_HEIGHT },
});
