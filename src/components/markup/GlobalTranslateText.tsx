import type { StyleProp, TextStyle } from 'react-native';

import { TappableWords } from './TappableWords';
import { useWordTranslation } from './use-word-translation';

interface Props {
  /** `timeout` is how long the translation stays after the first tap, in milliseconds. */
  data?: { text?: string; timeout?: number };
  /** `textItem` extends the style of every word. Its `textAlign` "center" also centres the lines. */
  styles?: { textItem?: StyleProp<TextStyle> };
}

/** A text in which a tap on a word shows the word's translation. */
export function GlobalTranslateText({
  data: { text = '', timeout } = {},
  styles: { textItem } = {},
}: Props) {
  const { ask, selected, bubble } = useWordTranslation({ timeout });
  return (
    <TappableWords
      text={text}
      wordStyle={textItem}
      selected={selected}
      bubble={bubble}
      onTap={ask}
    />
  );
}
