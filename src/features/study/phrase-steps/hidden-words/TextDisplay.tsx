import { Text } from '#/components/Text';

import { HiddenWords, type FillerProps, type SentenceProps } from './HiddenWords';

/** A blank is as wide as its word, so that nothing moves when the word appears. */
const Filler = ({ word, style }: FillerProps) => (
  <Text weight="bold" selectable={false} style={style}>
    {word}
  </Text>
);

/** A sentence that isn't in a chat bubble, with an underline for each hidden word. */
export const TextDisplay = (sentence: SentenceProps) => (
  <HiddenWords {...sentence} Filler={Filler} />
);
