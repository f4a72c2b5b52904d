import { audioSequenceRef } from '#/media/players/GlobalAudioSequencePlayer';
import { SpokenWords } from '#/media/SpokenWords';

import type { BadWord } from '../conversation';
import { TalkRow } from './TalkRow';

/** The bot may still be at its last sentence. */
const hushBot = () => audioSequenceRef.current?.onPaused();

/** The words that were said badly. */
export const BadWords = ({ words }: { words: BadWord[] }) => (
  <TalkRow side="tutor">
    <SpokenWords words={words} onPress={hushBot} />
  </TalkRow>
);
