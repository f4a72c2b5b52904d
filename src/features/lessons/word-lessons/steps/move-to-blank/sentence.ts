import { plainText } from '#/utils/texts';

/** Some text of a sentence, or a `PLACE` where the learner can put the word. */
export interface Piece {
  text: string;
  isUnderlined: boolean;
}

export const PLACE = '_';

const TOKEN = /(?:<underline>[^]*?<\/underline>|[^\s"])+/g;
const UNDERLINED = /<underline>([^]*?)<\/underline>/;
const TAGS = /<\/?underline>/g;

/**
 * Splits a sentence into tokens: words, with the punctuation that touches them, but without double quotes.
 * An underlined passage is a single token. Several underscores in a row are a single place.
 */
export const tokensOf = (question?: string): string[] =>
  (question?.replace(/_+/g, PLACE).match(TOKEN) ?? []).map((token) => token.replaceAll('"', ''));

export const piecesOf = (token: string): Piece[] =>
  token.split(UNDERLINED).flatMap((stretch, index) =>
    stretch
      .split(/(_)/)
      .filter(Boolean)
      .map((text) => ({ text, isUnderlined: index % 2 === 1 })),
  );

/**
 * Reduces a sentence to its wording, so that the completed question equals the answer even if they differ in
 * markup, quotes, spaces or capitals.
 */
const wordingOf = (sentence: string) =>
  plainText(sentence)
    .replace(TAGS, '')
    .replaceAll(PLACE, '')
    .replace(/[\s"|]+/g, ' ')
    .replace(/ (?=[,.;:!?)])/g, '')
    .trim()
    .toLowerCase();

/** Whether the sentence becomes `answer` when the word is put into the token at index `at`. */
export function isRightAnswer(tokens: readonly string[], at: number, word: string, answer = '') {
  const filled = tokens.map((token, index) =>
    index === at ? token.split(PLACE).join(word) : token,
  );
  return wordingOf(filled.join(' ')) === wordingOf(answer);
}

/** One part of the key group, which consists of the words that the exercise explains. */
export interface Part {
  text: string;
  /** The part's grammatical role, or an empty text if it has none. */
  label: string;
  /**
   * Text that touches the key group without a space, such as a quotation mark: `head` before the first part,
   * `tail` after the last. It stays on the same line as that part.
   */
  head?: string;
  tail?: string;
}

const wordsOf = (text: string) => text.split(/\s+/).filter(Boolean);

/**
 * Splits a sentence such as "I have _a| big| house_.", in which underscores enclose the key group. Gives the
 * parts of the key group their roles from `structure`, such as "Art + Adj + N".
 */
export function readHighlight(highlight?: string, structure?: string) {
  const [start = '', group = '', ...rest] = (highlight ?? '').replace(TAGS, '').split(PLACE);
  const end = rest.join('');
  const labels = (structure ?? '').split('+');
  const parts = group
    .split('|')
    .map((text, index): Part => ({ text: text.trim(), label: labels[index]?.trim() ?? '' }))
    .filter(({ text }) => text);

  const [first, last] = [parts[0], parts.at(-1)];
  if (!first || !last) return { before: wordsOf(start + group + end), parts, after: [] };

  const before = wordsOf(start);
  const after = wordsOf(end);
  if (/\S$/.test(start) && /^\S/.test(group)) first.head = before.pop();
  if (/\S$/.test(group) && /^\S/.test(end)) last.tail = after.shift();
  return { before, parts, after };
}
