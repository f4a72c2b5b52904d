import type { ExamSummary } from '../../../../src/features/tests/spoken-test/result/requests';
import type { Learner } from '../../../core/learner';

export type TestLevel = 'A1' | 'A2' | 'B1' | 'B2';

/** A talk with the examiner. The entrance test belongs to no level. */
export interface SpokenTest {
  id: number;
  level?: TestLevel;
}

export const ENTRANCE_TEST = 1;

/** In the order in which they are taken. */
export const spokenTests: readonly SpokenTest[] = [
  { id: ENTRANCE_TEST },
  { id: 2, level: 'A1' },
  { id: 3, level: 'A2' },
  { id: 4, level: 'B1' },
  { id: 5, level: 'B2' },
];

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
