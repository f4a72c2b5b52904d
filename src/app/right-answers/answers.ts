import { isRightFilling } from '#/components/chips/filling';
import type { LearnStepData, LessonKind } from '#/features/lessons/word-lessons/exercise';
import {
  isRightAnswer as isRightPlace,
  tokensOf,
} from '#/features/lessons/word-lessons/steps/move-to-blank/sentence';
import {
  canBeArranged,
  isBuiltOfWords,
  piecesOf,
} from '#/features/lessons/word-lessons/steps/rearrange/pieces';

import type { Judge } from './respelled';

/** What the speech recognition understands when a text is read aloud. */
export const heard = (text = '') => text.toLowerCase().replace(/[.,!?]/g, '');
export const withoutFirst = (text = '') => heard(text).replace(/^\S+/, '');
export const turned = <Item>([first, ...rest]: readonly Item[]) => [...rest, first!];

export const areRight = (cards: { isCorrect: boolean }[]) =>
  cards.map(({ isCorrect }) => isCorrect);

export function placing({ question, word = '', answer }: LearnStepData) {
  const tokens = tokensOf(question);
  return tokens.map((_, at) => isRightPlace(tokens, at, word, answer));
}

export const arranging =
  (type?: LessonKind): Judge<LearnStepData> =>
  (data) => {
    const right = { right: data.word!, separator: isBuiltOfWords(type) ? ' ' : '' } as const;
    const pieces = piecesOf(data);
    return [
      canBeArranged(data, type),
      isRightFilling(pieces, right),
      isRightFilling(turned(pieces), right),
    ];
  };
