import { plainText, wordsSaid } from '#/utils/texts';

/**
 * Maps the spellings that the speech recognition uses to the words of the sentence, such as { 2: "two" }.
 */
export type WordMapping = Record<string, string>;

/**
 * Splits a text at its spaces, of any kind. Extra spaces don't become words, because nobody could say them.
 * The server may send a text of digits as a number.
 */
export const wordsOf = (text: string | number = '') =>
  String(text)
    .split(/\s+/)
    .filter((word) => plainText(word));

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

/** The words of a text, each with a space on both sides, so that only whole words are found among them. */
const spaced = (text: string) =>
  wordsSaid(text)
    .map((word) => ` ${word} `)
    .join('');

/**
 * Returns the words that were heard. The first occurrence of each key of `wordMapping` is replaced by its
 * value. Each entry is applied to the result of the previous one.
 */
export function spokenWords(textsSpoken = '', wordMapping: WordMapping = {}) {
  let spoken = spaced(textsSpoken);
  for (const [key, value] of Object.entries(wordMapping)) {
    const words = spaced(key);
    const sign = plainText(key);
    if (words) spoken = spoken.replace(words, () => spaced(String(value)));
    // A sign such as "%" isn't a word, so only the text contains it.
    else if (sign && textsSpoken.includes(sign)) spoken += spaced(String(value));
  }
  return wordsOf(spoken);
}

/** Whether a word was said. Undefined for separate punctuation. */
export type Mark = boolean | undefined;

/**
 * Marks each word of the sentence as said or not. The order of the spoken words doesn't matter, and extra
 * words are ignored.
 */
export function markWords(
  listText: readonly string[],
  textsSpoken?: string,
  wordMapping?: WordMapping,
): Mark[] {
  // With { to: "two" }, a "to" that was heard may be either word of "I want to buy two".
  const heard = [...wordsSaid(textsSpoken), ...spokenWords(textsSpoken, wordMapping)];
  const isHeard = (word: string) => heard.includes(word);
  return listText.map((text) => {
    const words = wordsSaid(text);
    if (words.length === 0) return undefined;
    // For "e-mail", speech recognition may write "email".
    return words.every(isHeard) || isHeard(words.join(''));
  });
}

/** The share of the words that were said, in whole percent. */
export function scoreOf(marks: readonly Mark[]) {
  const words = marks.filter((mark) => mark !== undefined);
  return Math.floor((100 * words.filter(Boolean).length) / (words.length || 1));
}
