import { readEveryday, type Entry } from './data';
import { asPattern, compared, gapsByName, type Gap } from './gap-meanings';
import { withoutAccents } from './gaps';

/** Words that make a sentence stronger or weaker, first in Vietnamese, then in English. */
const SHADE = /(?<!\p{L})(rất|lắm|quá|vẫn|cũng|nữa|thật|cả|đâu|nhiều)(?!\p{L})/giu;
const STRONGER = /\b(very|too|really|so \w)/gi;
/**
 * Matches a pair of words that appears twice. An entry can allow the same words in two places of a sentence,
 * so some of its versions have them in both.
 */
const TWICE = /(?<!\p{L})(\p{L}+ \p{L}+) (?=.*(?<!\p{L})\1(?!\p{L}))/giu;

const count = (text: string, pattern: RegExp) => text.match(pattern)?.length ?? 0;

/**
 * Returns the Vietnamese version that adds the least to the English sentence. If several do, returns the
 * first of them.
 */
function plainest(ways: string[], english: string) {
  const shades = count(english, STRONGER);
  const excess = (text: string) => Math.abs(count(text, SHADE) - shades) + count(text, TWICE);
  return ways.reduce((best, each) => (excess(each) < excess(best) ? each : best));
}

/**
 * The punctuation mark at the end. A question in English may be a request in Vietnamese, and the other way
 * round.
 */
function signAfter(text: string, english: string) {
  if (text.endsWith('được không')) return '?';
  return /^cho mình (?!.*không)/i.test(text) ? '.' : english.slice(-1);
}

function written(way: string, english: string) {
  const text = way.trim().replace(/\s+/g, ' ');
  return text[0]!.toUpperCase() + text.slice(1) + signAfter(text, english);
}

interface Known {
  pattern: RegExp;
  /** In the order of the English sentence. */
  gaps: Gap[];
  english: string;
  vietnamese: string;
}

const GAP = /\{\w+\}/g;

const knownOf = ({ vietnamese, english }: Entry): Known => ({
  pattern: new RegExp(
    `^${asPattern(english)
      .replace(/\ba (?=\{)/gi, 'an? ')
      .replace(GAP, (name) => `(${gapsByName.get(name)!.pattern})`)}$`,
    'iu',
  ),
  gaps: (english.match(GAP) ?? []).map((name) => gapsByName.get(name)!),
  english,
  vietnamese: plainest(vietnamese, english),
});

/**
 * How unsure a match is. Sentences without gaps are the surest, so "I like it." isn't taken for "I like IT."
 * Gaps for any name are the least sure.
 */
const doubts = ({ gaps }: Known) => gaps.reduce((sum, { isOpen }) => sum + (isOpen ? 2 : 1), 0);

/** Reads the everyday sentences, the surest first, because the first one that matches is used. */
const readKnown = () =>
  readEveryday()
    .map(knownOf)
    .sort((a, b) => doubts(a) - doubts(b));

/** Loaded when it is first needed, so that it doesn't slow down the server's start. */
let known: ReturnType<typeof readKnown> | undefined;

function meaningBy({ pattern, gaps, english, vietnamese }: Known, text: string) {
  const found = pattern.exec(text);
  if (!found) return undefined;
  const meanings = gaps.map(({ meaningOf }, at) => meaningOf(found[at + 1]!));
  if (meanings.includes(undefined)) return undefined;
  const filled = gaps.reduce(
    (way, { inVietnamese }, at) => way.replace(inVietnamese, () => meanings[at]!),
    vietnamese,
  );
  return written(filled, english);
}

/** Translates an everyday sentence into Vietnamese. */
export function everydayMeaning(english: string) {
  known ??= readKnown();
  const text = compared(english);
  // Tried with and without accents: names need theirs, but "phở" is only known as "pho".
  for (const one of new Set([text, withoutAccents(text)])) {
    for (const sentence of known) {
      const meaning = meaningBy(sentence, one);
      if (meaning) return meaning;
    }
  }
  return undefined;
}
