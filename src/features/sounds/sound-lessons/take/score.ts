import type { ScoredWord } from '#/media/speech/types';

type Sound = NonNullable<ScoredWord['phones']>[number];

const toPercent = ({ score }: Sound) => Math.round(score * 100);

const mean = (scores: number[]) =>
  Math.round(scores.reduce((sum, score) => sum + score, 0) / scores.length);

/** The scores of the letters that represent the sound. Only the first recognised word counts. */
const letterScores = (words: readonly ScoredWord[] = [], sound: string) =>
  (words[0]?.letters ?? []).flatMap(({ phones }) =>
    phones?.[0]?.phone_ipa === sound ? toPercent(phones[0]) : [],
  );

/**
 * The score of the last letter that represents the sound, from 0 to 100. If no letter does, the score is 0.
 */
export const lastLetterScore = (words: readonly ScoredWord[] | undefined, sound: string) =>
  letterScores(words, sound).at(-1) ?? 0;

export const meanLetterScore = (words: readonly ScoredWord[] | undefined, sound: string) =>
  mean([...letterScores(words, sound)]) || 0;

/** The mean score of the sound wherever it occurs, in any word. Undefined if it doesn't occur. */
export function meanSoundScore(words: readonly ScoredWord[] = [], sound: string) {
  const scores = words
    .flatMap(({ phones = [] }) => phones)
    .filter(({ phone_ipa, score }) => phone_ipa === sound && Number.isFinite(score))
    .map(toPercent);
  return scores.length ? mean(scores) : undefined;
}
