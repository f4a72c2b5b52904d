import { bare } from '../../../core/typed';
import { translations } from '../../../course/translator';
import { plain } from '../../../speech/spelling';
import type { Sentence } from '../../../course/content/types';
import { lists, readEveryday, type List } from './data';
import { courseLines } from './sentences';

/** A sentence in Vietnamese, word by word, and what it is in English. */
export interface Known {
  words: string[];
  english: string;
}

/** Whoever speaks, and whom they speak to, whatever they call each other. */
export const ME = '{me}';
export const YOU = '{you}';

const word = (text: string) => new RegExp(`(?<!\\p{L})${text}(?!\\p{L})`, 'giu');
const MYSELF = word('mình');

/** The word for "you" also means "friend". */
const YOURSELF = word('bạn(?! (gái|trai|thân|bè|ấy|cùng|(của )?mình)(?!\\p{L}))');

/** "60kg" is two words. */
export const SPACES = /\s+|(?<=\d)(?=\p{L})|(?<=\p{L})(?=\d)/u;

/** What is in braces stays. */
const wordsIn = (text: string) =>
  text
    .split(/(\{\w+\})/)
    .flatMap((part, at) => (at % 2 ? part : bare(part).split(SPACES)))
    .filter(Boolean);

const withRoles = (text: string) => wordsIn(text.replace(YOURSELF, YOU).replace(MYSELF, ME));

/** In the course's lines both words have other meanings too: "we", and "friend". */
const isSaidAlone = (english: string) =>
  /\b(I|me|my)\b/.test(english) && !/\b(we|us|our|friend)\b/i.test(english);

/** Titles have no full stop, but many of them are said somewhere too. */
const isStopped = ([english]: Sentence) => /[.!?]$/.test(english);

/** The first translation of a sentence is the best. */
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

/** Without accents, "tôi" is "tối" too: what may be a word for "I" or "you" is told apart later. */
const PRONOUN = /(?<![^ ])(\{me\}|\{you\}|minh|toi|to|em|ban|cau|anh|chi)(?![^ ])/g;

export const keyOf = (words: string[]) => plain(words.join(' ')).replace(PRONOUN, '*');

function makeIndex() {
  const everyday = readEveryday();
  /** By their words without accents. */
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
  /** What is written large is a name, or stands small elsewhere. */
  const small = texts.flatMap((text) => text.normalize().match(/(?<!\p{L})\p{Ll}\p{L}*/gu) ?? []);
  return { sentences, beginnings, words: new Set([...new Set(small)].map(bare)) };
}

/** Made when somebody translates first: the server's start doesn't wait for it. */
let made: ReturnType<typeof makeIndex> | undefined;
const index = () => (made ??= makeIndex());

/** The known sentences that could have been typed like this. */
export const sentencesLike = (words: string[]) => index().sentences.get(keyOf(words)) ?? [];
export const isBeginning = (words: string[]) => index().beginnings.has(keyOf(words));

/** Whether Vietnamese has such a word, names aside. */
export const isWord = (text: string) => index().words.has(text);

/** People type Vietnamese without its accents when they are in a hurry, or leave out one. */
export function isSame(typed: string, written: string, isHasty: boolean) {
  if (typed === written) return true;
  if (plain(typed) !== plain(written)) return false;
  return isHasty || (typed === plain(typed) && !isWord(typed));
}
