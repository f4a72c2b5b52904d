import { escapePattern } from '#/utils/texts';

/** From a form that the recogniser writes to the word of the sentence that it stands for. */
export type WordMapping = Record<string, string>;

/** A stray space is no word: nobody could say it. */
export const wordsOf = (text = '') => text.split(' ').filter(Boolean);

/** Nobody can say a dash or a full stop that stands alone. */
export const canBeSaid = (word: string) => /[\p{L}\p{N}]/u.test(word);

/** Which words are hidden, by the pieces of the sentence's twin that has "_" in their places. */
export const makeMaskText = (pieces: readonly string[]) =>
  pieces.map((piece) => piece.includes('_'));

const LINE_BREAK = '<xd>';

/** The words of a sentence that may hold line breaks, and the positions of those that end a line. */
export function takeOutLineBreaks(sentence?: string) {
  const listText: string[] = [];
  const specialWordsObject: Record<number, true> = {};
  for (const piece of wordsOf(sentence)) {
    if (piece === LINE_BREAK) specialWordsObject[listText.length - 1] = true;
    else listText.push(piece);
  }
  return { listText, specialWordsObject };
}

export const withoutPunctuation = (text: string) => text.replace(/[,.?!]/g, '');

const normalForm = (word: string) => withoutPunctuation(word.toLowerCase());

const entriesOf = (wordMapping: WordMapping) =>
  Object.entries(wordMapping).filter(([key]) => key !== '');

/** Puts the sentence's words in place of their spoken forms. Each entry sees what the last has left. */
export const rewriteSpoken = (textsSpoken: string, wordMapping: WordMapping = {}) =>
  entriesOf(wordMapping).reduce(
    (text, [key, value]) =>
      text.replace(new RegExp(`(?:^|\\b)${escapePattern(key)}(?:\\b|$)`, 'g'), () => value),
    textsSpoken,
  );

/** Whether a word was said. Absent for a sign that stands alone. */
export type Mark = boolean | undefined;

/** Marks each word of the sentence. Order is of no account, nor are extra words. */
export function markWords(
  listText: readonly string[],
  textsSpoken = '',
  wordMapping: WordMapping = {},
): Mark[] {
  const sentence = listText.map(normalForm);
  const spoken = wordsOf(withoutPunctuation(textsSpoken));
  const marks = sentence.map((word) => spoken.includes(word));

  // Capitals, which a mapping may have brought in, match only in the order of the sentence.
  let last = -1;
  for (const word of spoken) {
    const position = sentence.indexOf(word.toLowerCase(), last + 1);
    if (position < 0) continue;
    marks[position] = true;
    last = position;
  }

  for (const [key, value] of entriesOf(wordMapping)) {
    const position = sentence.indexOf(normalForm(String(value)));
    if (position >= 0 && (spoken.includes(key) || textsSpoken.includes(key))) {
      marks[position] = true;
    }
  }
  return marks.map((isSaid, position) => (canBeSaid(listText[position]!) ? isSaid : undefined));
}

/** The share of the words that were said, in whole percent. */
export function scoreOf(marks: readonly Mark[]) {
  const words = marks.filter((mark) => mark !== undefined);
  return Math.floor((100 * words.filter(Boolean).length) / (words.length || 1));
}
