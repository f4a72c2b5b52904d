import { shuffle } from '#/utils/lists';

import type { GivenAnswer } from '../question';
import type { ChoiceAnswer, ChoiceQuestion } from '../records';

type Answers = readonly ChoiceAnswer[];

/**
 * Returns what to save for a choice. The choice has a field of its own, `selected`, and the answers keep the
 * order in which they were shown.
 */
export const asSelected = (
  answers: Answers,
  choice: ChoiceAnswer,
): GivenAnswer<ChoiceQuestion> => ({
  fields: { answers: [...answers], selected: choice },
  isRight: !!choice.is_correct,
});

/**
 * Returns what to save for a choice that is marked in the list of answers. If two answers have the same
 * text, the first one is marked.
 */
export function asMark(answers: Answers, choice: ChoiceAnswer): GivenAnswer<ChoiceQuestion> {
  const marked = answers.findIndex(({ answer }) => answer === choice.answer);
  return {
    fields: {
      answers: answers.map((item, place) =>
        // Also removes the mark of an earlier attempt, which would look like a second choice.
        place === marked || item.is_selected ? { ...item, is_selected: place === marked } : item,
      ),
    },
    isRight: !!choice.is_correct,
  };
}

/** The number of pictures that the screen has room for. */
export const PICTURES = 4;

/**
 * Shuffles the pictures so that the first `PICTURES` of them are the ones to show. These always include a
 * right one and, when the learner looks back at the finished test, the one that they chose.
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
