import { isLongEnough } from '#/components/chips/filling';
import { plainPiece, plainText } from '#/utils/texts';

import type { LearnStepData, LessonKind } from '../../exercise';

const PHRASE_KINDS: readonly (LessonKind | undefined)[] = ['hoc_cum', 'on_cum', 'PHRASE'];

/**
 * Whether the learner builds the answer from whole words, each with its own box, and not from groups of
 * letters.
 */
export const isBuiltOfWords = (type?: LessonKind) => PHRASE_KINDS.includes(type);

/**
 * The pieces to arrange. An empty one is a space. A piece such as "e " keeps its space if the word has one
 * there, as in "ice cream". Otherwise the space is a slip of the course's editors.
 */
export function piecesOf({ word, answers = [] }: { word?: string; answers?: readonly unknown[] }) {
  const answer = plainText(word);
  return answers
    .filter((piece) => typeof piece !== 'object')
    .map((piece) => {
      const text = String(piece).replace(/\s+/g, ' ');
      const plain = plainPiece(text);
      if (!plain.trim()) return ' ';
      return answer.includes(plain) ? text : text.trim();
    });
}

/** The word or phrase to build. In a phrase, "?" is a word of its own if it is a piece of its own. */
export function answerOf({ word, answers = [] }: LearnStepData, type?: LessonKind) {
  const answer = String(word ?? '').trim();
  if (!isBuiltOfWords(type)) return answer;
  const left = wordsOf(...answers.map(String)).map(plainText);
  const take = (piece: string) => {
    const at = left.indexOf(plainText(piece));
    return at >= 0 && left.splice(at, 1).length > 0;
  };
  return answer.replace(/(\S*?)\s*([?!]+)/g, (_, before: string, mark: string) =>
    !take(before + mark) && take(mark) ? `${before} ${mark}` : before + mark,
  );
}

/** The words of a phrase, or of its pieces. A piece such as "at home" has two. */
export const wordsOf = (...texts: readonly string[]) =>
  texts
    .join(' ')
    .split(/\s+/)
    .filter((word) => plainText(word));

/** Whether the pieces have enough letters, or enough words for a phrase, for a try to be judged. */
export const isComplete = (pieces: readonly string[], answer: string, type?: LessonKind) =>
  isBuiltOfWords(type)
    ? wordsOf(...pieces).length >= wordsOf(answer).length
    : isLongEnough(pieces, answer);

/** Whether the exercise has enough pieces for its word or phrase. */
export const canBeArranged = (data: LearnStepData, type?: LessonKind) =>
  plainText(data.word) !== '' && isComplete(piecesOf(data), answerOf(data, type), type);
