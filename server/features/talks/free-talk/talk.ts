import { UNCLEAR } from '../../../speech/expected';
import { plain, shareOf, wordsOf } from '../../../speech/spelling';
import type { Line, Talk, TalkQuestion } from '../../study/study-lessons/course/types';

/** How far a talk has come. */
export interface TalkPlace {
  /** Counted from 0; beyond the last one the talk is over. */
  question: number;
  /** Tries at this question so far. */
  misses: number;
  rightAnswers: number;
}

export const TALK_START: TalkPlace = { question: 0, misses: 0, rightAnswers: 0 };

/** After so many the bot goes on: nobody is held for ever by a word that isn't understood. */
const TRIES = 3;

/** So much of an answer's words will do, as in the steps that ask for a sentence. */
const ENOUGH = 0.8;

/** What the app sends when nothing was recognised. */
const SILENCE = '<silent>';

const wordsIn = (message: string) => (message === SILENCE ? [] : wordsOf(message).map(plain));

/** The app sends a blank more where the same is said twice in a row. */
const isUnclear = (message: string) => message.trim() === UNCLEAR;

/** Whether there is anything in it to judge by the words of an answer. */
export const isClear = (message: string) => wordsIn(message).length > 0;

/** Whether somebody has spoken, clearly or not. */
export const isSpoken = (message: string) => isUnclear(message) || isClear(message);

/** The answer that a message comes closest to, and the share of its words that the message has. */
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

/** What the bot says to a message, and where that leaves the talk. */
export function takeTurn(talk: Talk, place: TalkPlace, message: string): Turn {
  const question = talk.questions[place.question];
  // The app asks again where the last reply was lost.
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
