import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

/** The styles that the panels of both languages share. */
export const panel = StyleSheet.create({
  box: {
    padding: ratioW(16),
    borderWidth: 1,
    borderColor: CommonColors.borderLevelContent,
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  label: { letterSpacing: 0.5, marginBottom: ratioW(8), color: CommonColors.jade_green2 },
  text: {
    ...Fonts.BeVietnamProRegular,
    fontSize: ratioW(18),
    lineHeight: ratioW(26),
    color: CommonColors.blue1,
  },
});
