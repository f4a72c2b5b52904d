import type { ComponentType } from 'react';

import type { AnswerMark, QuestionCode, QuestionOf, TestQuestion } from './records';
import type { StageTestAnswer } from './requests';

/** The props of every question in the test. */
export interface StageTestQuestionProps<Question = TestQuestion> {
  /**
   * The question. Never change it in place. When the learner looks back at the finished test, it is the
   * saved record, which includes their answer.
   */
  data: Question;
  onNextQuestion: () => void;
  /** Opens the previous question. Used only when the learner looks back. */
  onBackQuestion: () => void;
  /**
   * Saves the answer. Call it before `onNextQuestion`. The last answer also ends the test. If the test
   * couldn't be ended, the promise resolves to false, and the learner stays at the question.
   */
  saveData(answer: StageTestAnswer<Question>): Promise<boolean>;
  /**
   * Whether the learner is looking back at an answered test. The question then shows the saved answer and
   * the right one.
   */
  isShowResult?: boolean;
  /** Whether this is the last question. */
  isFinish?: boolean;
}

/** The component that plays each type of question. */
export type QuestionTable = {
  [Code in QuestionCode]?: ComponentType<StageTestQuestionProps<QuestionOf<Code>>>;
};

/** What the learner has answered. `fields` are the parts of the question's record that the answer sets. */
export interface GivenAnswer<Question = TestQuestion> {
  fields: Partial<Question>;
  isRight: boolean;
  /** The score of the answer. By default, 1 if it is right and 0 if not. */
  score?: number;
}

export function answerOf<Question extends Pick<TestQuestion, 'question_id'>>(
  data: Question,
  { fields, isRight, score = isRight ? 1 : 0 }: GivenAnswer<Question>,
): StageTestAnswer<Question> {
  const content_status: AnswerMark = isRight ? 'Đúng' : 'Sai';
  return {
    question_id: data.question_id,
    data: { ...data, ...fields, content_status },
    score,
  };
}

export const nextText = (isFinish?: boolean) => (isFinish ? 'Hoàn thành' : 'Câu tiếp theo');
