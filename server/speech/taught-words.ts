import { asTyped } from '../../src/utils/texts';
import { soundWords } from '../features/sounds/sound-lessons/words';
import { codeOf, isVowel } from './sounds';
import { type LetterGroup } from './spelling';

/** A word as the pronunciation course teaches it, even if a dictionary has it differently. */
export interface TaughtWord {
  word: string;
  groups: LetterGroup[];
  sounds: { sign: string; code: string; letters: string }[];
  /** The index in `sounds` of the sound that this word is meant to practise. */
  target: number;
}

const words = new Map(Object.entries(soundWords));

export function taughtWord(word: string): TaughtWord | undefined {
  const taught = words.get(asTyped(word));
  if (!taught) return undefined;
  let end = 0;
  const spelt = taught.letters.map(([{ length }, ...signs]) => {
    const letters = word.slice(end, (end += length));
    return signs.map((sign) => ({ sign, code: codeOf(sign, letters), letters }));
  });
  const sounds = spelt.flat();
  return {
    word,
    groups: spelt.map((group) => ({
      letters: group[0]!.letters,
      codes: group.map(({ code }) => code),
    })),
    sounds,
    target: sounds.findIndex(({ sign }) => sign === taught.sound),
  };
}

export const codesIn = ({ sounds }: TaughtWord) => sounds.map(({ code }) => code);

/**
 * The codes of the word's sounds as Americans say them, with every "r". If a `rival` is given, it replaces
 * the target sound.
 */
export const codesInFull = ({ sounds, target }: TaughtWord, rival?: string) =>
  sounds.flatMap(({ sign, code, letters }, at) => {
    const said = at === target && rival ? rival : code;
    const hasR = /r$/i.test(letters) && sign !== 'ə' && isVowel(said) && said !== 'ER';
    return hasR ? [said, 'R'] : [said];
  });
