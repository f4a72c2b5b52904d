import { shuffle } from '#/utils/lists';

import type { GivenAnswer } from '../question';
import type { ChoiceAnswer, ChoiceQuestion } from '../records';

type Answers = readonly ChoiceAnswer[];

/** The choice is saved beside the answers, which keep the order in which they were shown. */
export const asSelected = (
  answers: Answers,
  choice: ChoiceAnswer,
): GivenAnswer<ChoiceQuestion> => ({
  fields: { answers: [...answers], selected: choice },
  isRight: !!choice.is_correct,
});

/** The choice is saved as a mark in the answers. Of two that read the same, the first has it. */
export function asMark(answers: Answers, choice: ChoiceAnswer): GivenAnswer<ChoiceQuestion> {
  const marked = answers.findIndex(({ answer }) => answer === choice.answer);
  return {
    fields: {
      answers: answers.map((item, place) =>
        // A mark of an earlier attempt would stand for a second choice.
        place === marked || item.is_selected ? { ...item, is_selected: place === marked } : item,
      ),
    },
    isRight: !!choice.is_correct,
  };
}

/** How many pictures there is room for. */
export const PICTURES = 4;

/**
 * The pictures in a new order. Those that show come first, among them a right one and, for who looks
 * back, the one that was chosen.
 */
export function dealPictures(answers: Answers, isShowResult = false): ChoiceAnswer[] {
  const all = isShowResult ? answers : shuffle([...answers]);
  const needed = new Set(
    [
      isShowResult && all.find((item) => item.is_selected),
      all.find((item) => item.is_correct),
    ].filter((item) => !!item),
  );
  const dealt = [...needed, ...all.filter((item) => !needed.has(item))];
  return [...shuffle(dealt.slice(0, PICTURES)), ...dealt.slice(PICTURES)];
}
