import { StyleSheet, TextInput } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

interface Props {
  placeholder: string;
  /** The normal height. The box shrinks if the keyboard leaves too little room. */
  height: number;
  value: string;
  onChangeText: (text: string) => void;
  maxLength?: number;
}

/** A box in which the learner writes in their own words. */
export const DescriptionBox = ({ height, ...field }: Props) => (
  <TextInput
    {...field}
    multiline
    autoCorrect={false}
    allowFontScaling={false}
    accessibilityLabel={field.placeholder}
    placeholderTextColor={CommonColors.gray11}
    style={[styles.box, { height }]}
  />
);

const styles = StyleSheet.create({
  box: {
    ...Fonts.BeVietnamProRegular,
    flexShrink: 1,
    minHeight: ratioW(64),
    padding: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.white1,
    // This isn't scaled, because an iPhone's browser zooms in on a field with smaller text.
    fontSize: 16,
    color: CommonColors.gray2,
    textAlignVertical: 'top',
  },
});
