import { PASS_SCORE } from '#/components/score/score-band';
import { giveUp, praise, tryAgain, type Reaction } from '#/components/steps/reactions';
import { SPOKEN_PRAISE } from '#/features/lessons/word-lessons/steps/speak/tries';
import type { ScoredWord, SpeechCheckResult } from '#/media/speech/types';
import { wholePercent } from '#/utils/numbers';

/** The score that is enough at the third attempt. From the fourth attempt on, any score is enough. */
const THIRD_TRY_PASS = 30;

/** The learner's attempts at a text so far. */
export interface Attempts {
  count: number;
  /** The score of the last attempt, from 0 to 100. */
  score?: number;
  words?: readonly ScoredWord[];
  /** Whether one of the attempts was good enough. A worse attempt afterwards doesn't change that. */
  hasPassed: boolean;
}

export const NO_ATTEMPTS: Attempts = { count: 0, hasPassed: false };

const mean = (words: readonly ScoredWord[]) =>
  words.reduce((sum, { score }) => sum + score, 0) / words.length;

function verdict(score: number, before: number): { isPass: boolean; notice?: Reaction } {
  if (before > 2) return { isPass: true };
  if (before === 2) {
    const isPass = score >= THIRD_TRY_PASS;
    return { isPass, notice: isPass ? undefined : tryAgain('Cố thêm tí nữa nha') };
  }
  const isPass = score >= PASS_SCORE;
  return { isPass, notice: isPass ? praise(SPOKEN_PRAISE) : giveUp('Không sao, thử lại nào') };
}

/** Judges the next attempt. Returns `undefined` if no word was scored. */
export function judge(before: Attempts, { result: words = [], total_score }: SpeechCheckResult) {
  const [first] = words;
  if (!first) return undefined;
  // A single word is judged by its own score, a sentence by its total score.
  const score = wholePercent(words.length > 1 ? (total_score ?? mean(words)) : first.score);
  const { isPass, notice } = verdict(score, before.count);
  const hasPassed = before.hasPassed || isPass;
  return { attempts: { count: before.count + 1, score, words, hasPassed }, notice };
}
