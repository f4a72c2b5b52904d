import { requestPersonalVocabBucketAudio } from '#/features/study-requests/actions';
import type { Phrase } from '#/features/study-requests/lesson-sets';
import { useSpokenText } from '#/media/use-spoken-text';

/** Says phrases of a set, each at a press. `player` has to be drawn. */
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
