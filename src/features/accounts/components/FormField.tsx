/*
 * Puts a label above the shared text input and sets defaults that suit account data: blanks
 * removed, no capitals, no autocorrection. The caller's props are spread last and so replace any
 * of these. Only `inputStyle` is taken out first and merged, as the last of the styles, so it adds
 * to the look instead of replacing it.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { InputText } from '#/components/InputText';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

interface Props extends ComponentProps<typeof InputText> {
  label: string;
}

/** A field of a form about the account, without blanks. There is always room for its error. */
export const FormField = ({ label, inputStyle, ...props }: Props) => (
  <View style={styles.place}>
    <Text style={styles.label}>{label}</Text>
    <InputText
      removeSpaceInput
      autoCapitalize="none"
      autoCorrect={false}
      styleContainer={styles.frame}
      errorStyle={styles.error}
      inputStyle={[styles.input, !props.value && styles.empty, inputStyle]}
      {...props}
    />
  </View>
);

/**
 * The height of the place is a minimum: taller content makes it grow and moves what follows down.
 */
const styles = StyleSheet.create({
  place: { minHeight: ratioH(96), marginTop: ratioH(24), gap: ratioH(8) },
  label: { ...Fonts.BeVietnamProSemiBold, fontSize: ratioW(14), color: CommonColors.text1 },
  frame: { width: '100%', height: ratioW(48), borderRadius: ratioW(12), borderWidth: 2 },
  input: { fontSize: 16 },
  empty: Fonts.BeVietnamProRegular,
  error: { fontSize: 12 },
});
