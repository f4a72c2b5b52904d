import type { Hints } from './hints';

export interface Slot {
  letter: string;
  isTyped: boolean;
}

const OPEN = '_';

/**
 * Makes the slots for the letters of a word or phrase. They are grouped by word, because lines break only
 * between words. The space after a word belongs to the word's group. Typed letters fill the slots from the
 * left, and replace the hints.
 */
export function slotRuns(word: readonly string[], typed: readonly string[], hints: Hints) {
  const runs: Slot[][] = [];
  word.forEach((letter, at) => {
    if (at === 0 || word[at - 1] === ' ') runs.push([]);
    runs.at(-1)?.push({
      letter: typed[at] ?? (hints.includes(at) ? letter : OPEN),
      isTyped: at < typed.length,
    });
  });
  return runs;
}

/**
 * Splits the texts around a gap into words. Punctuation that touches the gap is returned separately, so that
 * it stays on the gap's line.
 */
export function wordsAround(textBegin: string, textAfter: string) {
  const opening = /[("“‘[]*$/.exec(textBegin)?.[0] ?? '';
  const closing = /^[.,!?;:…)"”\]]*/.exec(textAfter)?.[0] ?? '';
  const wordsOf = (text: string) => (text ? text.split(/\s+/) : []);
  return {
    before: wordsOf(textBegin.slice(0, textBegin.length - opening.length)),
    opening,
    closing,
    after: wordsOf(textAfter.slice(closing.length)),
  };
}
