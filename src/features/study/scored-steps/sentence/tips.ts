import { isSameText } from '#/utils/texts';

import type { LetterGroup, WordRecord } from '../take/word-record';

export interface LetterTip {
  letter?: string;
  tip_content?: string;
}

/** Returns the first letter group with the lowest score, or undefined if all are perfect. */
export function weakestGroup(words: WordRecord[] = []) {
  let weakest: LetterGroup | undefined;
  for (const group of words.flatMap(({ letters = [] }) => letters)) {
    if ((group.score ?? 1) < (weakest?.score ?? 1)) weakest = group;
  }
  return weakest;
}

export const tipFor = ({ letter }: LetterGroup, tips: LetterTip[]) =>
  tips.find((tip) => isSameText(tip.letter, letter))?.tip_content;
