import { useState } from 'react';
import type { TextStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { Text, type TextProps } from '../Text';
import { parseMarkup } from './parse-markup';

/** What each tag looks like. */
export type Lookup = Record<string, TextStyle>;

const jade = { color: CommonColors.jade_green };

const DEFAULT_LOOKUP: Lookup = {
  // The font's own bold: a made-up one smears the Vietnamese accents.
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

interface Props extends Omit<TextProps, 'children'> {
  /** A text with tags, such as "I admire <b>my parent</b>.". */
  children?: string | null;
  /** Restyles tags, or adds some. A tag keeps its last style when it is no longer named. */
  customLookup?: Lookup;
}

/** The one way to show a text with tags. */
export function GlobalLookupHighlightText({ children, customLookup, ...props }: Props) {
  const [lookup, setLookup] = useState({ ...DEFAULT_LOOKUP, ...customLookup });
  // By content, because most screens write their map anew at every draw.
  const given = JSON.stringify(customLookup);
  const [merged, setMerged] = useState(given);
  if (given !== merged) {
    setMerged(given);
    setLookup({ ...lookup, ...customLookup });
  }

  return (
    <Text {...props}>
      {parseMarkup(children ?? '').map(({ text, tag }, index) =>
        tag === undefined ? (
          text
        ) : (
          <Text key={index} style={lookup[tag]}>
            {text}
          </Text>
        ),
      )}
    </Text>
  );
}
