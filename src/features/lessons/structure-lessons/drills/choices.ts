import { answerText } from '#/utils/answers';

import type { PictureChoiceData, SentencesChoiceData } from '../step';

type RightAnswers = Pick<PictureChoiceData, 'true_answer'> &
  Pick<SentencesChoiceData, 'true_answers'>;

/** Whether a drill's answer is right, even if the course spells it in another way there. */
export function isRight(answer: string, { true_answer, true_answers = [] }: RightAnswers = {}) {
  const text = answerText(answer);
  return text !== '' && [true_answer, ...true_answers].some((right) => answerText(right) === text);
}

/** The texts to choose from. A text that occurs twice is offered only once. */
export const choicesOf = (answers: readonly string[] = []) => [
  ...new Map(answers.map((answer) => [answerText(answer), answer])).values(),
];
