import { PASS_SCORE, WEAK_SCORE } from '#/components/score/score-band';
import { CommonColors } from '#/theme/colors';
import { plainText } from '#/utils/texts';

import type { IpaGuide } from '../requests';
import { toScore } from '../take/scoring';
import type { LetterGroup, WordRecord } from '../take/word-record';
import { CMU_IPA_MAPPING } from './cmu-ipa';

export const transcriptionOf = ({ phones = [] }: WordRecord) =>
  phones.map(({ phone = '' }) => CMU_IPA_MAPPING[phone] ?? '').join('');

/**
 * Returns the sound of a letter group in IPA. If the group has only one phone, `phone_ipa` may be the
 * scorer's code instead.
 */
const soundOf = ({ phones = [] }: LetterGroup) =>
  phones.reduce((sound, { phone_ipa = '' }) => {
    const longer = sound + phone_ipa;
    return CMU_IPA_MAPPING[longer] ?? longer;
  }, '');

export interface SoundRow {
  letter?: string;
  sound: string;
  verdict: string;
  color: string;
  /** How to pronounce the sound. Only for sounds that haven't passed. */
  guide?: string;
}

/** Returns a row for each letter group of a word, or no rows while there is no guide. */
export function soundRows({ letters = [] }: WordRecord, guides: IpaGuide): SoundRow[] {
  if (!guides.length) return [];
  return letters.map((group) => {
    const row = { letter: group.letter, sound: soundOf(group) };
    const score = toScore(group.score);
    if (score >= PASS_SCORE) return { ...row, verdict: 'Chính xác', color: CommonColors.green5 };
    return {
      ...row,
      verdict: `${score}%`,
      color: score < WEAK_SCORE ? '#E6592C' : '#E5A72B',
      guide: guides.findLast(({ ipa }) => ipa && plainText(ipa) === plainText(row.sound))?.guide,
    };
  });
}
