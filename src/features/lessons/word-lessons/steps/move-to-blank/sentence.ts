/** A stretch of a token: some text, or a place for the word. */
export interface Piece {
  text: string;
  isUnderlined: boolean;
}

export const PLACE = '_';

const TOKEN = /(?:<underline>[^]*?<\/underline>|[^\s"])+/g;
const UNDERLINED = /<underline>([^]*?)<\/underline>/;
const TAGS = /<\/?underline>/g;

/** The words of a sentence with what clings to them. An underlined stretch stays in one; so does a long gap. */
export const tokensOf = (question?: string): string[] =>
  (question?.replace(/_+/g, PLACE).match(TOKEN) ?? []).map((token) => token.replaceAll('"', ''));

export const piecesOf = (token: string): Piece[] =>
  token.split(UNDERLINED).flatMap((stretch, index) =>
    stretch
      .split(/(_)/)
      .filter(Boolean)
      .map((text) => ({ text, isUnderlined: index % 2 === 1 })),
  );

/** What is said, without the marks, quotes and blanks that the two sentences write differently. */
const wordingOf = (sentence: string) =>
  sentence
    .replace(TAGS, '')
    .replaceAll(PLACE, '')
    .replace(/[\s"|]+/g, ' ')
    .replace(/ (?=[,.;:!?)])/g, '')
    .trim()
    .toLowerCase();

/** Whether the word, put into the token at `at`, makes the sentence `answer`. */
export function isRightAnswer(tokens: readonly string[], at: number, word: string, answer = '') {
  const filled = tokens.map((token, index) =>
    index === at ? token.split(PLACE).join(word) : token,
  );
  return wordingOf(filled.join(' ')) === wordingOf(answer);
}

/** A part of the key group. */
export interface Part {
  text: string;
  /** Its role in the sentence; empty where it has none. */
  label: string;
  /** What touches the key group from outside, such as a full stop: no line ends between the two. */
  head?: string;
  tail?: string;
}

const wordsOf = (text: string) => text.split(/\s+/).filter(Boolean);

/** Reads "I have _a| big| house_." with the roles "Art + Adj + N". */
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
