import type { QuestionCode, QuestionOf } from '../../../../src/features/tests/stage-test/records';
import type { StageTest, TestSection } from '../../../../src/features/tests/stage-test/requests';

/** A question without its id, which is made from the stage's id and the question's number in the test. */
export type Draft = { [Code in QuestionCode]: Omit<QuestionOf<Code>, 'question_id'> }[QuestionCode];

/** The questions of a test, by section. The sections are in the order in which they are played. */
export type Drafts = Partial<Record<TestSection, Draft[]>>;

export type Sections = Omit<StageTest, 'turn_play'>;

/**
 * The answers to choose from. They are sorted alphabetically, because some questions show them in this
 * order, and the right answer must not always be the first.
 */
export const choices = (right: string, ...wrong: string[]) =>
  [right, ...wrong].toSorted().map((answer) => ({ answer, is_correct: answer === right }));
