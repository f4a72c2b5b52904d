import { escapePattern, plainText, wordsSaid } from '#/utils/texts';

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

const said = (text: string) => wordsSaid(text).join(' ');

/** Finds the first place where exactly the words of a key were heard. */
const firstWhole = (key: string) => new RegExp(` ${escapePattern(said(key))}(?= )`);

/**
 * Finds all places where the words of a key were heard, also in words with an apostrophe: "Ana" in "Ana's",
 * "'s" in "what's", and "n't" in "don't".
 */
function everywhere(key: string) {
  const words = said(key);
  const start = words === "n't" ? ' ?' : ' ';
  return new RegExp(`${key.startsWith("'") ? "[ ']" : start}${escapePattern(words)}(?=[ '])`, 'g');
}

/**
 * Returns the words that were heard. Each key of `wordMapping` is replaced by its value at the places that
 * `placesOf` finds. Each entry is applied to the result of the previous one.
 */
export function spokenWords(
  textsSpoken = '',
  wordMapping: WordMapping = {},
  placesOf: (key: string) => RegExp = firstWhole,
) {
  let spoken = ` ${said(textsSpoken)} `;
  for (const [key, value] of Object.entries(wordMapping)) {
    const sign = plainText(key);
    // Signs such as "%" and ":00" aren't heard as words, so only the text contains them.
    const isWord = said(key) && sign !== ':00';
    if (isWord) spoken = spoken.replace(placesOf(sign), () => ` ${said(String(value))}`);
    else if (sign && textsSpoken.includes(sign)) spoken += `${said(String(value))} `;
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
  wordMapping: WordMapping = {},
): Mark[] {
  // With { by: "buy", buy: "by" }, a "by" that was heard may be either word of "We buy it by the sea". So
  // the entries count alone as well as together.
  const alone = Object.entries(wordMapping).map(([key, value]) => ({ [key]: value }));
  const heard = [{}, wordMapping, ...alone].map((entries) =>
    spokenWords(textsSpoken, entries, everywhere).join(' '),
  );
  return listText.map((text) => {
    // Speech recognition may write "email" for "e-mail", and "090 123 4567" for "0901234567".
    const parts = wordsSaid(text).map((part) => [...part].map(escapePattern).join(' ?'));
    if (parts.length === 0) return undefined;
    // "5-6" may be read as "5 to 6", and "3/4" as "3 out of 4".
    const word = new RegExp(`(^| )${parts.join('(( [a-z]+){0,2} )?')}( |$)`);
    return heard.some((words) => word.test(words));
  });
}

/** The share of the words that were said, in whole percent. */
export function scoreOf(marks: readonly Mark[]) {
  const words = marks.filter((mark) => mark !== undefined);
  return Math.floor((100 * words.filter(Boolean).length) / (words.length || 1));
}
