import type { QuestionCode, QuestionOf } from '../../../../src/features/tests/stage-test/records';
import type { StageTest, TestSection } from '../../../../src/features/tests/stage-test/requests';

/** Without the id, which comes from the question's place in its test. */
export type Draft = { [Code in QuestionCode]: Omit<QuestionOf<Code>, 'question_id'> }[QuestionCode];

/** In the order in which they are played. */
export type Drafts = Partial<Record<TestSection, Draft[]>>;

export type Sections = Omit<StageTest, 'turn_play'>;

/** By the alphabet: some questions show their answers as they come, and the right one stands first here. */
export const choices = (right: string, ...wrong: string[]) =>
  [right, ...wrong].toSorted().map((answer) => ({ answer, is_correct: answer === right }));
