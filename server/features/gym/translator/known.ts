import { asTyped } from '../../../../src/utils/texts';
import { bare } from '../../../core/typed';
import { translations } from '../../../course/translator';
import type { Sentence } from '../../../course/content/types';
import { lists, readEveryday, type List } from './data';
import { courseLines } from './sentences';

/** The words of a Vietnamese sentence, and the sentence in English. */
export interface Known {
  words: string[];
  english: string;
}

/** Gaps for the person who speaks and the one who is spoken to. Vietnamese has many words for both. */
export const ME = '{me}';
export const YOU = '{you}';

const word = (text: string) => new RegExp(`(?<!\\p{L})${text}(?!\\p{L})`, 'giu');
const MYSELF = word('mình');

/** Matches "bạn" where it means "you". Before the words listed here, it means "friend". */
const YOURSELF = word('bạn(?! (gái|trai|thân|bè|ấy|cùng|(của )?mình)(?!\\p{L}))');

/** What separates words. "60kg" is two words. */
export const SPACES = /\s+|(?<=\d)(?=\p{L})|(?<=\p{L})(?=\d)/u;

/** Splits a text into words. Gaps such as "{me}" stay as they are. */
const wordsIn = (text: string) =>
  text
    .split(/(\{\w+\})/)
    .flatMap((part, at) => (at % 2 ? part : bare(part).split(SPACES)))
    .filter(Boolean);

const withRoles = (text: string) => wordsIn(text.replace(YOURSELF, YOU).replace(MYSELF, ME));

/**
 * Whether "mình" and "bạn" mean "I" and "you" in a line of the course. They can also mean "we" and "friend".
 */
const isSaidAlone = (english: string) =>
  /\b(I|me|my)\b/.test(english) && !/\b(we|us|our|friend)\b/i.test(english);

/** Whether a line ends like a sentence. Such lines are preferred to titles, which have no full stop. */
const isStopped = ([english]: Sentence) => /[.!?]$/.test(english);

/** All known sentences. If one has several translations, the best comes first. */
const everySentence = (everyday: List['entries']): Known[] => [
  ...Object.entries(translations).map(([text, { simple }]) => ({
    words: withRoles(text),
    english: simple,
  })),
  ...everyday.flatMap(({ vietnamese, english }) =>
    vietnamese.map((text) => ({ words: withRoles(text), english })),
  ),
  ...[...courseLines.filter(isStopped), ...courseLines].map(([english, text]) => ({
    words: isSaidAlone(english) ? withRoles(text) : wordsIn(text),
    english: english.replaceAll('\n', ' '),
  })),
];

/**
 * Matches words that may mean "I" or "you", without accents. In keys, "*" replaces them, so that a sentence
 * is found whichever of them the learner uses. "Toi" can also be "tối" (evening), so the exact words are
 * compared later.
 */
const PRONOUN = /(?<![^ ])(\{me\}|\{you\}|minh|toi|to|em|ban|cau|anh|chi)(?![^ ])/g;

export const keyOf = (words: string[]) => asTyped(words.join(' ')).replace(PRONOUN, '*');

function makeIndex() {
  const everyday = readEveryday();
  /** Sentences by their words without accents. */
  const sentences = new Map<string, Known[]>();
  const beginnings = new Set(['']);
  for (const sentence of everySentence(everyday)) {
    const key = keyOf(sentence.words);
    const others = sentences.get(key) ?? [];
    if (others.some(({ words }) => words.join() === sentence.words.join())) continue;
    sentences.set(key, [...others, sentence]);
    for (let end = key.length; end > 0; end = key.lastIndexOf(' ', end - 1)) {
      beginnings.add(key.slice(0, end));
    }
  }

  const texts = [
    ...[everyday, ...lists.map(({ entries }) => entries)].flat().flatMap((each) => each.vietnamese),
    ...courseLines.map(([, text]) => text),
  ];
  /** All words that appear without a capital. This leaves out names. */
  const small = texts.flatMap((text) => text.normalize().match(/(?<!\p{L})\p{Ll}\p{L}*/gu) ?? []);
  return { sentences, beginnings, words: new Set([...new Set(small)].map(bare)) };
}

/**
 * The index of all known sentences. Making it would slow down the server's start, so it is made at the first
 * translation.
 */
let made: ReturnType<typeof makeIndex> | undefined;
const index = () => (made ??= makeIndex());

/** The known sentences that these words may mean, even if accents are missing. */
export const sentencesLike = (words: string[]) => index().sentences.get(keyOf(words)) ?? [];
export const isBeginning = (words: string[]) => index().beginnings.has(keyOf(words));

/** Whether a text is a known Vietnamese word. Names don't count. */
export const isWord = (text: string) => index().words.has(text);

/**
 * Whether a typed word matches a known one. It may lack its accents if the whole text does (`isHasty`), or
 * if it isn't a Vietnamese word without them.
 */
export function isSame(typed: string, written: string, isHasty: boolean) {
  if (typed === written) return true;
  if (asTyped(typed) !== asTyped(written)) return false;
  return isHasty || (typed === asTyped(typed) && !isWord(typed));
}
