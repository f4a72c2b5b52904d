import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { TaggedText, type Lookup, type TaggedTextProps } from './TaggedText';

const jade = { color: CommonColors.jade_green };

export const LOOKUP: Lookup = {
  // The font's own bold. A synthetic one would smear the Vietnamese accents.
  b: Fonts.BeVietnamProBold,
  g: jade,
  JadeGreen: { ...Fonts.BeVietnamProSemiBold, ...jade },
  JadeGreenNormal: { ...Fonts.BeVietnamProRegular, ...jade },
  JadeBlue: { ...Fonts.BeVietnamProSemiBold, ...jade },
  r: { color: CommonColors.red3 },
  si: { fontStyle: 'italic', fontSize: ratioW(16) },
  orange: { color: CommonColors.orange },
  small: { fontSize: ratioW(16) },
  blue: { ...Fonts.BeVietnamProSemiBold, color: '#33B9AF' },
  white: { color: CommonColors.white },
};

/** Shows a text with tags in the app's usual styles. */
export const GlobalLookupHighlightText = (props: TaggedTextProps) => (
  <TaggedText lookup={LOOKUP} {...props} />
);
