import type { Hints } from './hints';

export interface Slot {
  letter: string;
  isTyped: boolean;
}

const OPEN = '_';

/**
 * The slots of a word or phrase, in runs between which a line may break: one for each word, with
 * the space behind it. Typing fills them from the left, over the hints.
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

/** The words around a gap. Punctuation that touches the gap is kept apart, to stay on its line. */
export function wordsAround(textBegin: string, textAfter: string) {
  const opening = /[("“‘[]*$/.exec(textBegin)?.[0] ?? '';
  const closing = /^[.,!?;:…)"”\]]*/.exec(textAfter)?.[0] ?? '';
  const wordsOf = (text: string) => (text ? text.split(' ') : []);
  return {
    before: wordsOf(textBegin.slice(0, textBegin.length - opening.length)),
    opening,
    closing,
    after: wordsOf(textAfter.slice(closing.length)),
  };
}
