import { asTyped, plainText } from '../../../../src/utils/texts';
import { listed } from './data';
import { isBeginning, isSame, ME, sentencesLike, YOU, type Known } from './known';
import { wordInEnglish } from './single-words';
import { fillingsOf, typedWords, type Filling, type Typed } from './gaps';

type Roles = Record<string, string[]>;

const ROLES: Roles = { [ME]: ['mình', 'tôi', 'tớ', 'em'], [YOU]: ['bạn', 'cậu', 'anh', 'chị'] };

/** The words for "I" and "you" when the learner speaks to a younger person. */
const ROLES_OF_OLDER: Roles = { [ME]: ['mình', 'tôi', 'tớ'], [YOU]: ['bạn', 'cậu', 'em'] };

/**
 * The ways to read the words for "I" and "you", in the order in which they are tried. "Anh" and "chị" only
 * mean "I" in a text with "em". Otherwise they may be a third person.
 */
const rolesToTry = (text: string): Roles[] => [
  ROLES,
  /(?<!\p{L})em(?!\p{L})/iu.test(text)
    ? { ...ROLES_OF_OLDER, [ME]: ['mình', 'tôi', 'tớ', 'anh', 'chị'] }
    : ROLES_OF_OLDER,
];

interface Reading {
  roles: Roles;
  /** Whether the text was typed without accents. */
  isHasty: boolean;
}

/**
 * Returns the English of the known sentence that has these words. Returns nothing if accents are missing and
 * the words could be several sentences.
 */
function findSentence(words: string[], { roles, isHasty }: Reading) {
  /**
   * Returns the sentence as it is spelt correctly, if the words match it. `isLoose` allows missing accents.
   */
  function spelt(sentence: Known, isLoose: boolean) {
    const found = sentence.words.map((word, at) =>
      (roles[word] ?? [word]).find((each) =>
        isLoose ? isSame(words[at]!, each, isHasty) : words[at] === each,
      ),
    );
    return found.includes(undefined) ? undefined : found.join(' ');
  }
  const candidates = sentencesLike(words);
  const exact = isHasty ? undefined : candidates.find((sentence) => spelt(sentence, false));
  if (exact) return exact.english;
  const [first, ...others] = candidates.filter((sentence) => spelt(sentence, true));
  const isOther = (sentence: Known) =>
    sentence.english !== first!.english && spelt(sentence, true) !== spelt(first!, true);
  return others.some(isOther) ? undefined : first?.english;
}

/** Words of the text that can fill a gap, and their position. */
interface Filled extends Filling {
  from: number;
  to: number;
}

const MOST_IN_GAP = 6;

function filledIn(typed: Typed[], isHasty: boolean) {
  const filled: Filled[] = [];
  for (let from = 0; from < typed.length; from += 1) {
    for (let to = from + 1; to <= Math.min(typed.length, from + MOST_IN_GAP); to += 1) {
      const fillings = fillingsOf(typed.slice(from, to), isHasty);
      filled.push(...fillings.map((filling) => ({ ...filling, from, to })));
    }
  }
  return filled;
}

/** Matches the "(s)" of "1 year(s)", which is removed to get "1 year". */
const ONE = /(?<=\b(1|one) ([\w-]+ )*[\w-]+)\(\w+\)/g;

const fillIn = (english: string, filled: Pick<Filling, 'forms'>[]) =>
  filled
    .flatMap(({ forms }) => forms)
    .reduce((text, [name, value]) => text.replace(name, () => value), english)
    .replace(ONE, '')
    .replace(/(?<=\w)\((\w+)\)/g, '$1')
    .replace(/\b([Aa]) (?=[aeio]|u(?!ni)|ATM)/g, '$1n ')
    .replace(/(?<=\.m\.)\.$/, '')
    .replace(/^./, (first) => first.toUpperCase());

interface Pattern {
  words: string[];
  filled: Filled[];
}

/**
 * Returns all ways to read a text as words and gaps, those with the fewest gaps first. It gives up a way as
 * soon as no known sentence begins like it.
 */
function patternsOf(typed: Typed[], isHasty: boolean) {
  const all = filledIn(typed, isHasty);
  const found: Pattern[] = [];
  function readOn(at: number, { words, filled }: Pattern) {
    if (!isBeginning(words)) return;
    if (at === typed.length) found.push({ words, filled });
    else readOn(at + 1, { words: [...words, typed[at]!.word], filled });
    for (const next of all.filter(({ from }) => from === at)) {
      readOn(next.to, { words: [...words, next.gap], filled: [...filled, next] });
    }
  }
  readOn(0, { words: [], filled: [] });
  return found.sort((a, b) => a.filled.length - b.filled.length);
}

const wordsIn = (text: string) => new Set(text.split(' ').flatMap((word) => [word, asTyped(word)]));

/** Words that English leaves out: polite words before and after a sentence, and calls such as "chị ơi". */
const BEFORE = wordsIn('dạ thế vậy à');
const AFTER = wordsIn('ạ nhé nha nhá nhỉ vậy thế đấy đó');
const CALLED = wordsIn('anh chị em bạn cô chú bác thầy mẹ bố ba');
const CALL = wordsIn('ơi');

/** Yields the text, then shorter versions without the words above at its beginning and end. */
function* shortened(typed: Typed[]) {
  const has = (words: Set<string>, at: number) => words.has(typed[at]?.word ?? '');
  const isCalled = has(CALLED, 0) && has(CALL, 1);
  for (const start of [0, ...(has(BEFORE, 0) ? [1] : []), ...(isCalled ? [2] : [])]) {
    let end = typed.length;
    while (end > start) {
      yield typed.slice(start, end);
      const isPolite = has(AFTER, end - 1) || (has(CALLED, end - 1) && has(AFTER, end - 2));
      if (isPolite) end -= 1;
      else if (has(CALL, end - 1) && has(CALLED, end - 2)) end -= 2;
      else break;
    }
  }
}

const abbreviations = new Map(
  listed('{chat}').flatMap(({ vietnamese, english }) =>
    vietnamese.map((short): [string, string] => [short, english]),
  ),
);

const inFull = (typed: Typed) => ({ ...typed, word: abbreviations.get(typed.word) ?? typed.word });

/** Leaves out the plural word "các", because "you" is the same for one person and for several. */
const isNoPlural = ({ word }: Typed) => word !== 'các' && word !== 'cac';

/** Texts with more words than this aren't translated, because it would take too long. */
const MOST_WORDS = 40;

/** Translates a text, a sentence or a part of a sentence, if it is known as a whole. */
function translate(text: string, roles: Roles[]) {
  const typed = typedWords(text);
  if (typed.length > MOST_WORDS) return undefined;
  const isHasty = plainText(text).toLowerCase() === asTyped(text);
  const full = typed.map(inFull);
  // Short forms are written out first, but "hong" may be "không" in a chat, or "hỏng" without its accent. So
  // the text is also tried as it was typed.
  const readings = [full, full.filter(isNoPlural), typed];
  for (const words of readings.flatMap((each) => [...shortened(each)])) {
    const patterns = patternsOf(words, isHasty);
    for (const each of roles) {
      const reading = { roles: each, isHasty };
      const pattern = patterns.find((one) => findSentence(one.words, reading));
      if (!pattern) continue;
      const sentence = findSentence(pattern.words, reading)!;
      const english = pattern.filled.length ? fillIn(sentence, pattern.filled) : sentence;
      const [end = ''] = /[.!?]\W*$/.exec(text) ?? [];
      // A question must not be translated as a statement. Only a request with "please" may end with a full
      // stop.
      if (end.includes('?') && !/\?|please\.$/.test(english)) return undefined;
      // Titles in the course have no full stop, so it is added.
      return /[.!?]["”]?$/.test(english) ? english : `${english}.`;
    }
  }
  return undefined;
}

/** Translates several parts. Returns nothing unless all of them are known. */
function translateEach(parts: string[], find: (part: string) => string | undefined) {
  const found = parts.filter((part) => /\p{L}/u.test(part)).map(find);
  return found.length > 1 && found.every(Boolean) ? found.join(' ') : undefined;
}

/**
 * Translates single words, and texts whose sentences are all known. Returns nothing for any other text,
 * because learners save the translation and trust it.
 */
export function toEnglish(text: string) {
  const roles = rolesToTry(text);
  const find = (part: string) => translate(part, roles);
  const byParts = (sentence: string) => find(sentence) ?? translateEach(sentence.split(','), find);
  return (
    byParts(text) ??
    translateEach(text.match(/[^.!?\n]+[.!?]*/g) ?? [], byParts) ??
    wordInEnglish(text)
  );
}
