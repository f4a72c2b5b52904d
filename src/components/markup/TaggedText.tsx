import { useState } from 'react';
import type { TextStyle } from 'react-native';

import { Text, type TextProps } from '../Text';
import { parseMarkup } from './parse-markup';

/** The style of each tag, by the tag's name. */
export type Lookup = Record<string, TextStyle>;

export interface TaggedTextProps extends Omit<TextProps, 'children'> {
  /** A text with tags, such as "I admire <b>my parent</b>.". */
  children?: string | null;
  /**
   * Changes the styles of tags, or adds tags. A tag that a later `customLookup` leaves out keeps its last
   * style.
   */
  customLookup?: Lookup;
}

/** Shows a text with tags, styled by the given `lookup`. */
export function TaggedText({
  children,
  customLookup,
  lookup: initial,
  ...props
}: TaggedTextProps & { lookup: Lookup }) {
  const [lookup, setLookup] = useState({ ...initial, ...customLookup });
  // Compared by content, because a screen may create a new map at every render.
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
