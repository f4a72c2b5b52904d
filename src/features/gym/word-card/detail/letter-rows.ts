/*
 * Turns letter scores and tips into table rows, and gives a tip only to letters below the pass
 * score.
 */
import { PASS_SCORE, scoreColor } from '#/components/score/score-band';
import type { SoundRow } from '#/features/study/scored-steps/word-detail/word-sounds';
import { isSameText } from '#/utils/texts';

import type { PractisedWord, SoundTip } from '../records';

const GOOD = '#2BB857';
const PALETTE = { weak: '#FF7448', middle: '#FFCD4E', good: GOOD, none: GOOD };

/** Returns a row for each letter, with its score in percent. Returns none for a word without tips. */
export function letterRows(
  { letters = [] }: Partial<PractisedWord['data']>,
  tips: readonly SoundTip[] = [],
): SoundRow[] {
  if (!tips.length) return [];
  return letters.map(({ letter, score = 0, phones = [] }) => {
    // A letter can stand for several phones: "K" and "s" become "ks".
    const sound = phones.map(({ phone_ipa = '' }) => phone_ipa.toLowerCase()).join('');
    const percent = Math.round(score * 100);
    // The rounded percentage decides, so 0.746 passes as 75. Of several matching tips the last
    // wins, and tips without a sound are skipped.
    const tip =
      percent < PASS_SCORE ? tips.findLast(({ ipa }) => ipa && isSameText(ipa, sound)) : undefined;
    return {
      letter,
      sound,
      verdict: `${percent}%`,
      color: scoreColor(percent, PALETTE),
      guide: tip?.guide,
    };
  });
}
