import { useState } from 'react';
import type { TextStyle } from 'react-native';

import { Text, type TextProps } from '../Text';
import { parseMarkup } from './parse-markup';

/** What each tag looks like. */
export type Lookup = Record<string, TextStyle>;

export interface TaggedTextProps extends Omit<TextProps, 'children'> {
  /** A text with tags, such as "I admire <b>my parent</b>.". */
  children?: string | null;
  /** Restyles tags, or adds some. A tag keeps its last style when it is no longer named. */
  customLookup?: Lookup;
}

/** Draws a text with tags by the table that its caller brings. */
export function TaggedText({
  children,
  customLookup,
  lookup: initial,
  ...props
}: TaggedTextProps & { lookup: Lookup }) {
  const [lookup, setLookup] = useState({ ...initial, ...customLookup });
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
