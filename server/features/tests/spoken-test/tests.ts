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

/** A talk with the examiner. The entrance test belongs to no level. */
export interface SpokenTest {
  id: number;
  level?: TestLevel;
  parts: readonly TestPart[];
}

export const ENTRANCE_TEST = 1;

/** In the order in which they are taken. */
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

/** A test that was taken to its end. */
export interface TestResult {
  /** Counts a learner's results from 1. */
  id: number;
  testId: number;
  /** The talk that it judges. */
  conversationId: number;
  isPassed: boolean;
  /** "2026-12-28" */
  day: string;
  summary: ExamSummary;
}

declare module '../../../core/learner' {
  interface Learner {
    /** Oldest first. */
    testResults?: TestResult[];
  }
}

export const resultsOf = ({ testResults = [] }: Learner, testId: number) =>
  testResults.filter((result) => result.testId === testId);

/** The result with which a test was passed. */
export const passOf = (learner: Learner, testId: number) =>
  resultsOf(learner, testId).find(({ isPassed }) => isPassed);
