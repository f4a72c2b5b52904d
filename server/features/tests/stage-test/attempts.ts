import type { TestQuestion } from '../../../../src/features/tests/stage-test/records';
import type {
  StageTestResult,
  TestSection,
} from '../../../../src/features/tests/stage-test/requests';
import type { Learner } from '../../../core/learner';
import { nextTurn } from '../../../core/turns';
import type { Sections } from './draft';

interface SavedAnswer {
  /** The score of the answer, from 0 to 1. */
  score: number;
  /** The fields of the question's record that the answer has changed or added. */
  changes: Partial<TestQuestion>;
}

interface Attempt {
  turn: number;
  /** The answers, by the ids of their questions. */
  answers: Record<string, SavedAnswer>;
}

declare module '../../../core/learner' {
  interface Learner {
    /**
     * The learner's attempts at the test of each stage, by the stage's id: the one that they are taking
     * (`open`), and the last one that they have finished (`closed`).
     */
    stageTests?: Record<number, { open?: Attempt; closed?: Attempt }>;
  }
}

export const attemptsAt = (learner: Learner, stageId: number) =>
  ((learner.stageTests ??= {})[stageId] ??= {});

export const openAttempt = (learner: Learner, stageId: number) =>
  (attemptsAt(learner, stageId).open ??= { turn: nextTurn(learner), answers: {} });

/** Saves an answer. A second answer to the same question replaces the first. */
export function saveAnswer(
  { answers }: Attempt,
  question: TestQuestion,
  answered: object,
  score: number,
) {
  const before = new Map(Object.entries(question));
  const changes = Object.entries(answered).filter(
    ([key, value]) => JSON.stringify(value) !== JSON.stringify(before.get(key)),
  );
  answers[question.question_id] = {
    score: Math.min(1, Math.max(0, score)) || 0,
    changes: Object.fromEntries(changes),
  };
}

/**
 * Closes the attempt with the number `turn`, and returns it. Without a number, returns the last attempt that
 * was closed.
 */
export function finishedAttempt(learner: Learner, stageId: number, turn?: number) {
  const attempts = attemptsAt(learner, stageId);
  if (turn !== undefined && attempts.open?.turn === turn) {
    attempts.closed = attempts.open;
    delete attempts.open;
  }
  const { closed } = attempts;
  return turn === undefined || closed?.turn === turn ? closed : undefined;
}

const percent = (questions: TestQuestion[], { answers }: Attempt) =>
  Math.round(
    (questions.reduce((sum, { question_id }) => sum + (answers[question_id]?.score ?? 0), 0) /
      questions.length) *
      100,
  );

/**
 * The result of an attempt. Questions without an answer count as wrong. Grammar counts for the total, but
 * has no score of its own.
 */
export function resultOf(sections: Sections, attempt: Attempt): StageTestResult {
  const tested = Object.entries(sections) as [TestSection, TestQuestion[]][];
  const answered = ({ question_id }: TestQuestion) => question_id in attempt.answers;
  return {
    module: Object.fromEntries(
      tested.map(([name, questions]) => [
        name,
        questions
          .filter(answered)
          .map((question) => ({ ...question, ...attempt.answers[question.question_id]!.changes })),
      ]),
    ),
    total_score: percent(
      tested.flatMap(([, questions]) => questions),
      attempt,
    ),
    ...Object.fromEntries(
      tested
        .filter(([name]) => name !== 'grammar')
        .map(([name, questions]) => [`${name}_score`, percent(questions, attempt)]),
    ),
  };
}
