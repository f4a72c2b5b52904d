import { audioSequenceRef } from '#/media/players/GlobalAudioSequencePlayer';
import { SpokenWords } from '#/media/SpokenWords';

import type { BadWord } from '../conversation';
import { TalkRow } from './TalkRow';

/** Silences the bot, which may still be saying its last sentence. */
const hushBot = () => audioSequenceRef.current?.onPaused();

/** The words that the learner has pronounced badly. Pressing one plays it. */
export const BadWords = ({ words }: { words: BadWord[] }) => (
  <TalkRow side="tutor">
    <SpokenWords words={words} onPress={hushBot} />
  </TalkRow>
);
