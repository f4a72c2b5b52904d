import type { ComponentType } from 'react';

import type { AnswerMark, QuestionCode, QuestionOf, TestQuestion } from './records';
import type { StageTestAnswer } from './requests';

/** What every question of the test is given, and nothing else. */
export interface StageTestQuestionProps<Question = TestQuestion> {
  /** Never changed in place. To look back, it is the record as it was saved. */
  data: Question;
  onNextQuestion: () => void;
  /** Only when looking back. */
  onBackQuestion: () => void;
  /**
   * Hands over the answer, before `onNextQuestion`. That of the last question ends the test: it gives
   * false when the test could not be ended, and the learner is still here.
   */
  saveData(answer: StageTestAnswer<Question>): Promise<boolean>;
  /** The learner looks back: the saved answer shows beside the right one. */
  isShowResult?: boolean;
  /** It is the last question. */
  isFinish?: boolean;
}

/** What plays a question, by its code. */
export type QuestionTable = {
  [Code in QuestionCode]?: ComponentType<StageTestQuestionProps<QuestionOf<Code>>>;
};

/** What the learner has answered, as the question writes it into its record. */
export interface GivenAnswer<Question = TestQuestion> {
  fields: Partial<Question>;
  isRight: boolean;
  /** 1 or 0 when absent. */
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
