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

/** `GlobalLookupHighlightText` with other colours for some tags. */
export const HighlightText = (props: TaggedTextProps) => (
  <TaggedText lookup={HIGHLIGHTS} {...props} />
);
