import type { StyleProp, TextStyle } from 'react-native';

import { TappableWords } from './TappableWords';
import { useWordTranslation } from './use-word-translation';

interface Props {
  /** `timeout`: milliseconds for which a translation stays. */
  data?: { text?: string; timeout?: number };
  /** `textItem` is laid over every word's style; its `textAlign` "center" centres the lines. */
  styles?: { textItem?: StyleProp<TextStyle> };
}

/** A text whose words tell their translation when they are tapped. */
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
