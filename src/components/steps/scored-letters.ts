import { CommonColors } from '#/theme/colors';

import { PASS_SCORE, scoreColor, WEAK_SCORE, type ScorePalette } from '../score/score-band';

/** One word of a pronunciation check, as the server scores it. */
export interface LetterScores {
  letters?: {
    letter?: string;
    /** From 0 to 1, but from 0 to 100 in lesson sets. */
    score?: number;
    /** The first one is the sound of this letter. */
    phones?: { phone_ipa?: string }[];
  }[];
}

export interface LetterRun {
  text: string;
  color: string;
}

interface Options {
  /** Whether the result is outdated. All letters are grey then. */
  isDisable?: boolean;
  /** Colours only letters with one of the `sounds`, as the pronunciation course does. */
  isIPA?: boolean;
  sounds?: readonly string[];
  /** Shows letters of the `sounds` in red if their score is 0. By default, they are grey. */
  isZeroRed?: boolean;
}

function colorOf(score: number) {
  if (score >= PASS_SCORE) return CommonColors.green;
  return score >= WEAK_SCORE ? CommonColors.yellow : CommonColors.red3;
}

type Letter = NonNullable<LetterScores['letters']>[number];

/** Joins the words with spaces, and splits them into runs of one colour each. */
function letterRuns(words: readonly LetterScores[], colorOfLetter: (letter: Letter) => string) {
  const runs: LetterRun[] = [];
  const add = (text: string, color: string) => {
    const last = runs.at(-1);
    if (last?.color === color) last.text += text;
    else runs.push({ text, color });
  };

  for (const { letters = [] } of words) {
    // A space shows no colour, so it joins the run before it.
    const last = runs.at(-1);
    if (last) last.text += ' ';
    for (const letter of letters) add(letter.letter ?? '', colorOfLetter(letter));
  }
  return runs;
}

/** Colours the letters as the lessons do, by scores that are rounded to whole percentages. */
export function scoredLetters(
  words: readonly LetterScores[],
  { isDisable = false, isIPA = false, sounds = [], isZeroRed = false }: Options = {},
): LetterRun[] {
  return letterRuns(words, ({ score = 0, phones }) => {
    const sound = phones?.[0]?.phone_ipa;
    const isOther = isIPA && sounds.length > 0 && !(sound && sounds.includes(sound));
    const percent = Math.round(score * 100);
    const isGrey = isDisable || isOther || (isIPA && !isZeroRed && percent === 0);
    return isGrey ? CommonColors.gray6 : colorOf(percent);
  });
}

/**
 * Colours the letters for screens with a palette of their own. `fullScore` is the score of a perfect letter.
 */
export const paletteLetters = (
  words: readonly LetterScores[],
  palette: ScorePalette,
  fullScore: 1 | 100 = 1,
) =>
  letterRuns(words, ({ score }) =>
    scoreColor(score === undefined ? undefined : (score / fullScore) * 100, palette),
  );
