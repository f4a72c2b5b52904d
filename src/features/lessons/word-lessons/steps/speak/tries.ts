import { PASS_SCORE } from '#/components/score/score-band';
import { giveUp, praise, reaction, tryAgain, type Reaction } from '#/components/steps/reactions';
import type { ScoredWord, SpeechCheckResult } from '#/media/speech/types';

/** The score from which a first try counts for the offer to skip the word. */
const NEARLY = 65;
/** The score from which the learner may continue after the second try. */
const SECOND_TRY_PASS = 35;
/** Below this score, the word was hardly recognisable, and a first try shows no details. */
const RECOGNISABLE = 30;
/** The number of tries after which the learner may continue, whatever their score. */
const LAST_TRY = 3;

export const SPOKEN_PRAISE = [
  'Ái chà chà được quá',
  'Phát âm cũng khá chuẩn',
  'Chiến thần phát âm',
  'Cứ gọi là tốt',
];

/**
 * Converts a score of the server, from 0 to 1, to the percentage that the learner sees. A missing score is
 * 0.
 */
export const toPercent = (score = 0) => Math.round(score * 100);

/** The learner's progress with a word. Once a flag is true, it stays true. */
export interface Tries {
  /** The number of tries, both spoken and typed. */
  count: number;
  /** The score of the last recording, from 0 to 100. `letters` belong to the same recording. */
  score?: number;
  letters?: readonly ScoredWord[];
  /** Whether the score and the video are shown. */
  hasDetails: boolean;
  /** Whether the learner can play the model recording. */
  hasSpeaker: boolean;
  /** Whether the learner may continue after a recording. */
  isDone: boolean;
  /**
   * Whether the learner got the word right within two tries. A practice exercise saves this as its result.
   */
  isKnown: boolean;
}

export const NO_TRIES: Tries = {
  count: 0,
  hasDetails: false,
  hasSpeaker: false,
  isDone: false,
  isKnown: false,
};

/** The result of one try. */
export interface Outcome {
  tries: Tries;
  notice?: Reaction;
  countsForSkip: boolean;
  /**
   * Whether the try adds to the count of exercises in a row that were right at the first try. If not, that
   * count is reset.
   */
  countsForRun: boolean;
}

function spokenNotice(score: number, isFirst: boolean) {
  if (score >= PASS_SCORE) return praise(SPOKEN_PRAISE);
  if (score < RECOGNISABLE) return giveUp(isFirst ? 'Không sao, thử lại nào' : 'Không ổn rồi');
  return tryAgain(isFirst ? 'Cố đạt 75 điểm nhé ' : 'Cố thêm tí nữa nha');
}

export function afterSpoken(before: Tries, { total_score, result }: SpeechCheckResult): Outcome {
  const count = before.count + 1;
  const isFirst = count === 1;
  const score = toPercent(total_score);
  const hasPassed = score >= PASS_SCORE;
  const hasDetails = !isFirst || score >= RECOGNISABLE;

  return {
    tries: {
      count,
      score,
      letters: hasDetails ? result : undefined,
      hasDetails,
      hasSpeaker: !isFirst || toPercent(result?.[0]?.score) >= RECOGNISABLE,
      isDone:
        before.isDone || hasPassed || count >= LAST_TRY || (!isFirst && score >= SECOND_TRY_PASS),
      isKnown: before.isKnown || (hasPassed && count < LAST_TRY),
    },
    notice: spokenNotice(score, isFirst),
    countsForSkip: isFirst && score >= NEARLY,
    countsForRun: isFirst && hasPassed,
  };
}

/** The result of a typed try, or "revealed" when the word is shown after the third wrong one. */
export type Typed = 'right' | 'wrong' | 'revealed';

function typedNotice(typed: Typed, count: number) {
  if (typed === 'right') return reaction('Đúng rồi bạn ơi', 'praise_1');
  if (typed === 'revealed' || count > LAST_TRY) return undefined;
  return tryAgain(count < LAST_TRY ? 'Thử lại bạn nhé!' : 'Sai quá rồi');
}

/**
 * Judges a typed try. The typing form has no button to continue, so the step ends after a try with `isLast`.
 */
export function afterTyped(before: Tries, typed: Typed): Outcome & { isLast: boolean } {
  const count = before.count + 1;
  const isRight = typed === 'right';

  return {
    tries: {
      ...before,
      count,
      hasDetails: before.hasDetails || count > 1,
      isKnown: before.isKnown || (isRight && count < LAST_TRY),
    },
    notice: typedNotice(typed, count),
    countsForSkip: isRight && count === 1,
    countsForRun: isRight && count === 1,
    isLast: typed !== 'wrong' || count === LAST_TRY,
  };
}
