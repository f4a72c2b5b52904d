import type { TextStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

/** The height of a line of the sentence, and of the box for a missing word in it, in points. */
export const LINE = 40;

export const sentenceText = {
  ...Fonts.BeVietnamProSemiBold,
  fontSize: ratioW(24),
  lineHeight: ratioW(32),
  color: CommonColors.gray1,
  textAlign: 'center',
} satisfies TextStyle;
