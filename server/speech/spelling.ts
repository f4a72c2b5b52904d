import { asTyped, plainText, wordsSaid, wordsToHear } from '../../src/utils/texts';
import { numberInWords } from './numbers';
import { isVowel } from './sounds';

/**
 * The sounds that letters can stand for. If no dictionary has a word, the first choice for its letters is
 * used.
 */
const SPELLINGS = new Map(
  `a AE | b B | c K,S,SH,CH | d D,T,JH | e EH | f F,V | g G,JH,ZH | h HH | i IH,Y | j JH | k K
  l L,AH L | m M,AH M | n N,NG,AH N | o AA,W AH | p P | q K | r R,ER | s S,Z,SH,ZH | t T,CH,SH
  u AH,Y UW,Y UH,Y AH,W | v V | w W | x K S,G Z,Z | y IY,Y | z Z,S
  ch CH,K,SH | ck K | dg JH | gh G,F | kh K | ng NG | nh N | ph F | qu K W,K | sh SH | tch CH
  th TH,DH | wh W,HH | wr R | ai EY | ao AW | au AO | aw AO | ay EY | ea IY | ee IY | ei EY
  ew UW,Y UW | ey IY | ie IY | igh AY | oa OW | oi OY | oo UW | ou AW | ow OW | oy OY | ui UW
  ar AA R,ER | ear IH R,ER | er ER | ir ER | or AO R,ER | ur ER`
    .split(/[|\n]/)
    .map((entry) => {
      const [, letters = '', readings = ''] = /(\w+) (.*\w)/.exec(entry) ?? [];
      return [letters, readings.split(',').map((reading) => reading.split(' '))];
    }),
);

const LONGEST_FIRST = new RegExp(
  [...SPELLINGS.keys()].sort((a, b) => b.length - a.length).join('|'),
  'g',
);

/**
 * Limits to the number of words in a text and, in `WORD`, to the characters in a word. Longer texts would
 * take too long to analyse. Those of lessons are far shorter.
 */
const MOST_WORDS = 120;
const WORD = /[\p{L}\p{N}](?:[\p{L}\p{M}\p{N}]|['-](?=[\p{L}\p{N}])|(?<=\d),(?=\d{3})){0,39}/gu;

/**
 * The words that the ear listens for, with their capitals and accents. "Well-known" is one, because
 * dictionaries list it as one.
 */
export const wordsOf = (text: string) => (plainText(text).match(WORD) ?? []).slice(0, MOST_WORDS);

/** A key that is the same for texts that differ only in capitals, accents and punctuation. */
export const textKey = (text: string) => wordsSaid(text).join(' ') || text.trim();

/** The share of a sentence's words that are in a text, from 0 to 1. */
export function shareOf(sentence: string, text: string) {
  const said = wordsSaid(text);
  const words = wordsToHear(sentence, said);
  return words.filter((word) => said.includes(word)).length / words.length;
}

export const sentencesIn = (text: string) =>
  text.match(/[^.!?]+[.!?]*/g)?.map((sentence) => sentence.trim()) ?? [];

function readAloud(letters: string) {
  const read = letters
    .replace(/([^aeiou])\1/g, '$1')
    .replace(/c(?=[eiy])/g, 's')
    .replace(/(?<=[aeiou][^aeiou]+)e$/, '')
    .replace(/(?<=[^aeiou])[ao]$/, (vowel) => (vowel === 'a' ? 'u' : 'oa'))
    .replace(/i$/, 'y');
  return (read.match(LONGEST_FIRST) ?? []).flatMap((group) => SPELLINGS.get(group)?.[0] ?? []);
}

/**
 * The sounds of any word, at least one. They come from the dictionary if `lookUp` finds the word or its
 * parts there, and otherwise from rules.
 */
export function soundsOf(word: string, lookUp?: (word: string) => string[] | undefined) {
  const parts = asTyped(word).match(/\d[\d,]*(?:st|nd|rd|th)?|'s$|[a-z]+/g) ?? [];
  const sounds =
    lookUp?.(asTyped(word)) ??
    parts
      .flatMap((part) => (/\d/.test(part) ? numberInWords(part) : part))
      .flatMap((part) => (part === "'s" ? 'Z' : (lookUp?.(part) ?? readAloud(part))));
  return sounds.length ? sounds : ['AH'];
}

/** Letters that belong together, and the codes of the sounds that they make. */
export interface LetterGroup {
  letters: string;
  codes: string[];
}

interface Reading {
  cost: number;
  groups: LetterGroup[];
}

/**
 * The cost of each way to match letters with sounds. The cheapest match wins. Vowels are cheap, because
 * nearly any of them can be written like any other.
 */
const COST = { listed: 1, vowel: 1.5, silent: 2, odd: 5 };

/** The ways to match the first letters with the first sounds. */
function* beginnings(letters: string[], codes: string[]) {
  for (let length = 1; length <= Math.min(3, letters.length); length++) {
    const group = asTyped(letters.slice(0, length).join(''));
    const readings = SPELLINGS.get(group);
    for (const reading of readings ?? []) {
      const fits = reading.every((code, index) => code === codes[index]);
      // Letters such as "ar" only belong together if they make a single sound.
      const isTwo = group.endsWith('r') && reading.length > 1;
      if (fits && !isTwo) yield { length, sounds: reading.length, cost: COST.listed };
    }
    if (readings && /^[aeiouy][^r]*$/.test(group) && isVowel(codes[0] ?? '')) {
      yield { length, sounds: 1, cost: COST.vowel };
    }
  }
  if (letters.length) yield { length: 1, sounds: 0, cost: COST.silent };
  if (codes.length) yield { length: 0, sounds: 1, cost: COST.odd };
  if (letters.length && codes.length) yield { length: 1, sounds: 1, cost: COST.odd };
}

/** Finds which letters of a word make which of its sounds. Silent letters join their neighbours. */
export function groupLetters(word: string, codes: string[]): LetterGroup[] {
  if (/\d/.test(word)) return [{ letters: word, codes }];
  const letters = [...word];
  const known = new Map<string, Reading>();
  known.set(`${letters.length} ${codes.length}`, { cost: 0, groups: [] });

  function cheapest(letter: number, sound: number): Reading {
    let best = known.get(`${letter} ${sound}`);
    if (best) return best;
    best = { cost: Infinity, groups: [] };
    for (const { length, sounds, cost } of beginnings(letters.slice(letter), codes.slice(sound))) {
      const rest = cheapest(letter + length, sound + sounds);
      if (cost + rest.cost >= best.cost) continue;
      const group = {
        letters: letters.slice(letter, letter + length).join(''),
        codes: codes.slice(sound, sound + sounds),
      };
      best = { cost: cost + rest.cost, groups: [group, ...rest.groups] };
    }
    known.set(`${letter} ${sound}`, best);
    return best;
  }

  const isWhole = (group: LetterGroup) => group.letters && group.codes.length;
  const groups: LetterGroup[] = [];
  for (const group of cheapest(0, 0).groups) {
    const last = groups.at(-1);
    if (!last || (isWhole(last) && isWhole(group))) {
      groups.push(group);
    } else {
      last.letters += group.letters;
      last.codes.push(...group.codes);
    }
  }
  return groups;
}
