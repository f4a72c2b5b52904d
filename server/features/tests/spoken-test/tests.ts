import type { ExamSummary } from '../../../../src/features/tests/spoken-test/result/requests';
import type { Learner } from '../../../core/learner';
import { Refusal } from '../../../core/refusal';
import { a1Parts } from './content/a1';
import { a2Parts } from './content/a2';
import { b1Parts } from './content/b1';
import { b2Parts } from './content/b2';
import { entranceParts } from './content/entrance';
import type { TestPart } from './content/types';

export type TestLevel = 'A1' | 'A2' | 'B1' | 'B2';

/** A test in which the learner talks with an examiner. Only the entrance test has no level. */
export interface SpokenTest {
  id: number;
  level?: TestLevel;
  parts: readonly TestPart[];
}

export const ENTRANCE_TEST = 1;

/** All spoken tests, in the order in which learners take them. */
export const spokenTests: readonly SpokenTest[] = [
  { id: ENTRANCE_TEST, parts: entranceParts },
  { id: 2, level: 'A1', parts: a1Parts },
  { id: 3, level: 'A2', parts: a2Parts },
  { id: 4, level: 'B1', parts: b1Parts },
  { id: 5, level: 'B2', parts: b2Parts },
];

export const titleOf = ({ level }: SpokenTest) => `Bài kiểm tra ${level ?? 'đầu vào'}`;

export function findTest(id: unknown) {
  const test = spokenTests.find((each) => each.id === Number(id));
  if (!test) throw new Refusal(201, 'Không tìm thấy bài kiểm tra này.');
  return test;
}

export interface TestResult {
  /** The number of the result, counted from 1 for each learner. */
  id: number;
  testId: number;
  conversationId: number;
  isPassed: boolean;
  /** The date, such as "2026-12-28". */
  day: string;
  summary: ExamSummary;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The results of the learner's spoken tests, oldest first. */
    testResults?: TestResult[];
  }
}

export const resultsOf = ({ testResults = [] }: Learner, testId: number) =>
  testResults.filter((result) => result.testId === testId);

/** The result with which the learner has passed a test. Undefined if they haven't. */
export const passOf = (learner: Learner, testId: number) =>
  resultsOf(learner, testId).find(({ isPassed }) => isPassed);
