import { PASS_SCORE } from '#/components/score/score-band';
import { giveUp, praise, reaction, tryAgain, type Reaction } from '#/components/steps/reactions';
import type { ScoredWord, SpeechCheckResult } from '#/media/speech/types';

/** At the first try, this is near enough for the offer to skip the word. */
const NEARLY = 65;
/** Enough at the second try. */
const SECOND_TRY_PASS = 35;
/** Below this the word was hardly there: a first try is spared the details. */
const RECOGNISABLE = 30;
/** Nobody is kept on a word for longer than this. */
const LAST_TRY = 3;

export const SPOKEN_PRAISE = [
  'Ái chà chà được quá',
  'Phát âm cũng khá chuẩn',
  'Chiến thần phát âm',
  'Cứ gọi là tốt',
];

/** A score of the server, from 0 to 1, as the learner reads it. A missing one is 0. */
export const toPercent = (score = 0) => Math.round(score * 100);

/** How far the learner has come with a word. No flag goes off again. */
export interface Tries {
  /** Spoken and typed ones together. */
  count: number;
  /** Of the last recording, as are the letters. */
  score?: number;
  letters?: readonly ScoredWord[];
  /** The score and the clip are shown. */
  hasDetails: boolean;
  /** The model recording is on offer. */
  hasSpeaker: boolean;
  /** A recording has earned "Tiếp tục". */
  isDone: boolean;
  /** What a practice saves: right within two tries. */
  isKnown: boolean;
}

export const NO_TRIES: Tries = {
  count: 0,
  hasDetails: false,
  hasSpeaker: false,
  isDone: false,
  isKnown: false,
};

/** What one try comes to. */
export interface Outcome {
  tries: Tries;
  notice?: Reaction;
  countsForSkip: boolean;
  /** Otherwise it ends the run of right first tries. */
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

/** "revealed": the letter view has given the word away. */
export type Typed = 'right' | 'wrong' | 'revealed';

function typedNotice(typed: Typed, count: number) {
  if (typed === 'right') return reaction('Đúng rồi bạn ơi', 'praise_1');
  if (typed === 'revealed' || count > LAST_TRY) return undefined;
  return tryAgain(count < LAST_TRY ? 'Thử lại bạn nhé!' : 'Sai quá rồi');
}

/** Typing has no "Tiếp tục": a try that `isLast` ends the step by itself. */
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
