import type { ScoredWord } from '../../src/media/speech/types';
import { printedSigns } from './printed';
import { nameSounds } from './sounds';
import { groupLetters } from './spelling';
import { codesIn, taughtWord } from './taught-words';

/**
 * What speech recognition has found out about one word. Times are seconds into the take, scores run from 0
 * to 1.
 */
export interface JudgedWord {
  word: string;
  start: number;
  end: number;
  score: number;
  sounds: { code: string; score: number }[];
}

export interface Score {
  total_score: number;
  words: (ScoredWord & {
    word: string;
    start_time: number;
    end_time: number;
    phones: { phone: string; phone_ipa: string; score: number }[];
  })[];
}

export const mean = (values: number[]) =>
  values.reduce((sum, value) => sum + value, 0) / (values.length || 1);

/** The result for a word that wasn't found in a take. */
export const judgeUnheard = (word: string, codes: string[]): JudgedWord => ({
  word,
  start: 0,
  end: 0,
  score: 0,
  sounds: codes.map((code) => ({ code, score: 0 })),
});

const round = (value: number) => Math.round(value * 100) / 100;

/**
 * Keeps a score between 0.05 and 0.98, because the app takes 0 for a missing score, and speech recognition
 * can't be sure that a take is perfect.
 */
const limit = (score: number) => round(Math.min(0.98, Math.max(0.05, score)));

const meanScore = (parts: { score: number }[]) => limit(mean(parts.map(({ score }) => score)));

function toScoredWord({ word, start, end, score, sounds }: JudgedWord): Score['words'][number] {
  const codes = sounds.map(({ code }) => code);
  const taught = taughtWord(word);
  const isAsTaught = taught && codesIn(taught).join() === codes.join();
  const groups = isAsTaught ? taught.groups : groupLetters(word, codes);
  const spelt = groups.flatMap((group) =>
    group.codes.map((code) => ({ code, letters: group.letters })),
  );
  const named = nameSounds(word, spelt);
  const printed = isAsTaught
    ? taught.sounds.map(({ sign }) => sign)
    : printedSigns(
        word,
        named.map(({ phone_ipa }, at) => ({ code: codes[at]!, sign: phone_ipa })),
      );
  const phones = named.map(({ phone, phone_ipa }, index) => ({
    phone,
    phone_ipa: printed?.[index] ?? phone_ipa,
    score: limit(sounds[index]!.score),
  }));
  const left = [...phones];
  const letters = groups.map((group) => {
    const own = left.splice(0, group.codes.length);
    return { letter: group.letters, score: meanScore(own), phones: own };
  });
  return {
    word: word.toLowerCase(),
    score: limit(score),
    start_time: round(start),
    end_time: round(end),
    phones,
    letters,
  };
}

/** Converts the judged words to the score that the app expects. Undefined if there are no words. */
export function toScore(judged: JudgedWord[]): Score | undefined {
  const words = judged.map(toScoredWord);
  if (!words.length) return undefined;
  // The more sounds a word has, the more it counts, because a short one such as "a" can be found in any
  // take.
  return { total_score: meanScore(words.flatMap((word) => word.phones.map(() => word))), words };
}
