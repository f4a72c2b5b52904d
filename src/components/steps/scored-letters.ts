import { CommonColors } from '#/theme/colors';

import { PASS_SCORE, scoreColor, WEAK_SCORE, type ScorePalette } from '../score/score-band';

/** One word of a pronunciation check, as the server scores it. */
export interface LetterScores {
  letters?: {
    letter?: string;
    /** From 0 to 1. */
    score?: number;
    /** The first one names the sound that the letter carries. */
    phones?: { phone_ipa?: string }[];
  }[];
}

export interface LetterRun {
  text: string;
  color: string;
}

interface Options {
  /** Everything grey: the result is not a new one. */
  isDisable?: boolean;
  /** In the pronunciation course, only the letters of the sounds under study are coloured. */
  isIPA?: boolean;
  sounds?: readonly string[];
  /** A letter of those sounds that scored nothing is red like any weak one, not grey. */
  isZeroRed?: boolean;
}

function colorOf(score: number) {
  if (score >= PASS_SCORE) return CommonColors.green;
  return score >= WEAK_SCORE ? CommonColors.yellow : CommonColors.red3;
}

type Letter = NonNullable<LetterScores['letters']>[number];

/** The words, with spaces between them, as runs of one colour each. */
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

/** As the lessons colour what was said: by whole percentages. */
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

/** For screens with colours of their own. `fullScore` is what the best letter has. */
export const paletteLetters = (
  words: readonly LetterScores[],
  palette: ScorePalette,
  fullScore: 1 | 100 = 1,
) =>
  letterRuns(words, ({ score }) =>
    scoreColor(score === undefined ? undefined : (score / fullScore) * 100, palette),
  );
