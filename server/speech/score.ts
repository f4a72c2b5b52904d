import type { ScoredWord } from '../../src/media/speech/types';
import { nameSounds } from './sounds';
import { groupLetters } from './spelling';

/** What an ear has found of one word. Times are seconds into the take, scores run from 0 to 1. */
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

const round = (value: number) => Math.round(value * 100) / 100;

/** The app takes a score of 0 for none at all, and neither ear can vouch for perfection. */
const limit = (score: number) => round(Math.min(0.98, Math.max(0.05, score)));

const meanScore = (parts: { score: number }[]) => limit(mean(parts.map(({ score }) => score)));

function toScoredWord({ word, start, end, score, sounds }: JudgedWord): Score['words'][number] {
  const groups = groupLetters(
    word,
    sounds.map(({ code }) => code),
  );
  const spelt = groups.flatMap(({ letters, codes }) => codes.map((code) => ({ code, letters })));
  const phones = nameSounds(word, spelt).map((names, index) => ({
    ...names,
    score: limit(sounds[index]!.score),
  }));
  const left = [...phones];
  const letters = groups.map(({ letters: letter, codes }) => {
    const own = left.splice(0, codes.length);
    return { letter, score: meanScore(own), phones: own };
  });
  return {
    word,
    score: limit(score),
    start_time: round(start),
    end_time: round(end),
    phones,
    letters,
  };
}

/** The one shape in which both ears answer. Nothing for no words. */
export function toScore(judged: JudgedWord[]): Score | undefined {
  const words = judged.map(toScoredWord);
  if (!words.length) return undefined;
  // A word counts once for each of its sounds: "a" can be found in anything.
  return { total_score: meanScore(words.flatMap((word) => word.phones.map(() => word))), words };
}
