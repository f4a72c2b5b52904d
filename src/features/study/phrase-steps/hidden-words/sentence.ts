import { escapePattern } from '#/utils/texts';

/**
 * Maps the spellings that the speech recognition uses to the words of the sentence, such as { 2: "two" }.
 */
export type WordMapping = Record<string, string>;

/** Splits a text into words. Extra spaces don't become words, because nobody could say them. */
export const wordsOf = (text = '') => text.split(' ').filter(Boolean);

/** False for separate punctuation, such as a dash between spaces. */
export const canBeSaid = (word: string) => /[\p{L}\p{N}]/u.test(word);

/**
 * Returns for each word whether it is hidden. `pieces` are the words of a copy of the sentence in which
 * hidden words contain "_".
 */
export const makeMaskText = (pieces: readonly string[]) =>
  pieces.map((piece) => piece.includes('_'));

const LINE_BREAK = '<xd>';

/**
 * Splits a sentence into words. Returns them without the line breaks, and the positions of the words that
 * end a line.
 */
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

/**
 * Replaces the spellings of the speech recognition with the sentence's words. Each entry of the mapping is
 * applied to the result of the previous one.
 */
export const rewriteSpoken = (textsSpoken: string, wordMapping: WordMapping = {}) =>
  entriesOf(wordMapping).reduce(
    (text, [key, value]) =>
      text.replace(new RegExp(`(?:^|\\b)${escapePattern(key)}(?:\\b|$)`, 'g'), () => value),
    textsSpoken,
  );

/** Whether a word was said. Undefined for separate punctuation. */
export type Mark = boolean | undefined;

/**
 * Marks each word of the sentence as said or not. The order of the spoken words matters only for words with
 * capitals, and extra words are ignored.
 */
export function markWords(
  listText: readonly string[],
  textsSpoken = '',
  wordMapping: WordMapping = {},
): Mark[] {
  const sentence = listText.map(normalForm);
  const spoken = wordsOf(withoutPunctuation(textsSpoken));
  const marks = sentence.map((word) => spoken.includes(word));

  // Spoken words may contain capitals, for example if a mapping has inserted them. Such words match only in
  // the order of the sentence.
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
