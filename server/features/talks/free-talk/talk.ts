import { wordsSaid } from '../../../../src/utils/texts';
import { UNCLEAR } from '../../../speech/expected';
import { shareOf } from '../../../speech/spelling';
import type { Line, Talk, TalkQuestion } from '../../study/study-lessons/course/types';

/** How far a talk has come. */
export interface TalkPlace {
  /** The index of the current question. After the last question, the talk is over. */
  question: number;
  /** The number of failed tries at this question. */
  misses: number;
  rightAnswers: number;
}

export const TALK_START: TalkPlace = { question: 0, misses: 0, rightAnswers: 0 };

/**
 * The number of tries at a question. The bot then moves on, so that nobody is stuck at a word that isn't
 * understood.
 */
const TRIES = 3;

/** The share of an answer's words that must be heard, as in the steps that ask for a sentence. */
const ENOUGH = 0.8;

/** The message that the app sends if nothing was recognised. */
const SILENCE = '<silent>';

const wordsIn = (message: string) => (message === SILENCE ? [] : wordsSaid(message));

/** Ignores spaces, because the app adds one if the same message is sent twice in a row. */
const isUnclear = (message: string) => message.trim() === UNCLEAR;

/** Whether the message has words that can be compared with an answer. */
export const isClear = (message: string) => wordsIn(message).length > 0;

/** Whether the learner has said anything, even if it wasn't understood. */
export const isSpoken = (message: string) => isUnclear(message) || isClear(message);

/**
 * The answer that a message comes closest to, and the share of the answer's words that the message contains.
 */
export function closestAnswer({ answers }: Pick<TalkQuestion, 'answers'>, message: string) {
  const said = wordsIn(message).join(' ');
  const matches = answers.map((answer) => ({ answer, share: shareOf(answer, said) }));
  return matches.reduce((best, match) => (match.share > best.share ? match : best));
}

interface Turn {
  place: TalkPlace;
  lines: Line[];
  isRight: boolean;
}

/** Returns the bot's reply to a message, and how far the talk has come. */
export function takeTurn(talk: Talk, place: TalkPlace, message: string): Turn {
  const question = talk.questions[place.question];
  // The talk is over, but the app sends its last message again if the reply was lost.
  if (!question) return { place, lines: talk.closing, isRight: false };

  const isRight = closestAnswer(question, message).share >= ENOUGH;
  if (!isRight && place.misses + 1 < TRIES) {
    const lines = isSpoken(message) ? question.wrong : question.silent;
    return { place: { ...place, misses: place.misses + 1 }, lines, isRight };
  }
  const next = place.question + 1;
  return {
    place: { question: next, misses: 0, rightAnswers: place.rightAnswers + Number(isRight) },
    lines: [
      ...(isRight ? question.right : talk.moveOn),
      ...(talk.questions[next]?.ask ?? talk.closing),
    ],
    isRight,
  };
}
