import { CommonColors } from '#/theme/colors';

import { LOOKUP } from './GlobalLookupHighlightText';
import { TaggedText, type TaggedTextProps } from './TaggedText';

const HIGHLIGHTS = {
  ...LOOKUP,
  g: { color: CommonColors.green },
  r: { color: CommonColors.red },
  JadeGreenNormal: {},
  white: {},
};

/** `GlobalLookupHighlightText` in the colours of the older screens. */
export const HighlightText = (props: TaggedTextProps) => (
  <TaggedText lookup={HIGHLIGHTS} {...props} />
);
