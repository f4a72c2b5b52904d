import { PASS_SCORE } from '#/components/score/score-band';
import type { ScoredWord } from '#/media/speech/types';

/** Returns the words in which `sound` scored too low at least once. */
export const failedWords = (words: readonly ScoredWord[] = [], sound: string) =>
  words.filter(({ phones = [] }) =>
    phones.some(({ phone_ipa, score }) => phone_ipa === sound && score * 100 < PASS_SCORE),
  );
