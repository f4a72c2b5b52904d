import { useSpokenText } from '#/media/use-spoken-text';

import type { Phrase } from './records';
import { requestPersonalVocabBucketAudio } from './requests';

/** Reads a phrase of a set aloud when it is pressed. The screen has to render the `player`. */
export function usePhraseVoice() {
  const { say, player, spoken } = useSpokenText({
    request: requestPersonalVocabBucketAudio,
    dataOf: (sentence_id) => ({ sentence_id }),
    addressOf: (reply) => reply?.audio,
  });
  return {
    player,
    say: ({ id, sentence_audio }: Phrase) => say(String(id), sentence_audio),
    isSaying: ({ id }: Phrase) => spoken === String(id),
  };
}
