import { isLongEnough } from '#/components/chips/filling';
import { plainText } from '#/utils/texts';

import type { LearnStepData, LessonKind } from '../../exercise';

const PHRASE_KINDS: readonly (LessonKind | undefined)[] = ['hoc_cum', 'on_cum', 'PHRASE'];

/**
 * Whether the learner builds the answer from whole words, each with its own box, and not from groups of
 * letters.
 */
export const isBuiltOfWords = (type?: LessonKind) => PHRASE_KINDS.includes(type);

/**
 * The pieces to arrange, as plain texts. An empty one is a space. A piece such as "e " keeps its space if the
 * word has one there, as in "ice cream". Otherwise the space is a slip of the course's editors.
 */
export function piecesOf({ word, answers = [] }: { word?: string; answers?: readonly unknown[] }) {
  const answer = plainText(word);
  return answers
    .filter((piece) => typeof piece !== 'object')
    .map((piece) => {
      // The marks keep the spaces at the ends, which `plainText` would cut off.
      const text = plainText(`|${piece}|`).slice(1, -1);
      return (answer.includes(text) ? text : text.trim()) || ' ';
    });
}

/**
 * Whether there are enough pieces for a try to be judged: as many letters as the answer has, or a piece for
 * each word of a phrase.
 */
export const isComplete = (pieces: readonly string[], answer: string, type?: LessonKind) =>
  isBuiltOfWords(type) ? pieces.length >= answer.split(' ').length : isLongEnough(pieces, answer);

/** Whether the exercise has enough pieces for its word or phrase. */
export function canBeArranged(data: LearnStepData, type?: LessonKind) {
  const word = plainText(data.word);
  return word !== '' && isComplete(piecesOf(data), word, type);
}
