import { Text } from '#/components/Text';

import { HiddenWords, type FillerProps, type SentenceProps } from './HiddenWords';

/** The word keeps its room, so that nothing moves when it shows. */
const Filler = ({ word, style }: FillerProps) => (
  <Text weight="bold" selectable={false} style={style}>
    {word}
  </Text>
);

/** A sentence that stands alone, with a line for each hidden word. */
export const TextDisplay = (sentence: SentenceProps) => (
  <HiddenWords {...sentence} Filler={Filler} />
);
