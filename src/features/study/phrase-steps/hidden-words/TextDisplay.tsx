import { Text } from '#/components/Text';

import { HiddenWords, type FillerProps, type SentenceProps } from './HiddenWords';

/** A blank is as wide as its word, so that nothing moves when the word appears. */
const Filler = ({ word, style }: FillerProps) => (
  <Text weight="bold" selectable={false} style={style}>
    {word}
  </Text>
);

/** A sentence with an underline for each hidden word. In a chat bubble, use `TextDisplayQNA`. */
export const TextDisplay = (sentence: SentenceProps) => (
  <HiddenWords {...sentence} Filler={Filler} />
);
