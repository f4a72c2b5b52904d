import { STEP_FINISH_TEST } from '#/constants/stage-codes';

import type { TestQuestion } from '../records';
import { isAnswerable, isKnown } from './content';
import type { PlacedQuestion } from './sections';

export interface NextQuestion {
  /** The index of the question. Absent when none is left. */
  at?: number;
  /** The questions that are skipped on the way there and count as right. */
  given: PlacedQuestion[];
}

const isGiven = ({ subtype }: TestQuestion) => subtype === STEP_FINISH_TEST.TAB_JOINING_WORD;

function isShown(question: TestQuestion, isDetail: boolean) {
  // `isDetail` is set when the learner looks back at the finished test. They then also see the questions
  // that they have passed.
  if (isDetail) return isKnown(question) && !isGiven(question);
  return !question.is_pass && isAnswerable(question);
}

/** Finds the next question to show after the one at `from`, or before it if `by` is -1. */
export function findNext(
  module: PlacedQuestion[],
  from: number,
  { by = 1, isDetail = false }: { by?: 1 | -1; isDetail?: boolean } = {},
): NextQuestion {
  const given: PlacedQuestion[] = [];
  for (let at = from + by; module[at]; at += by) {
    const { data } = module[at]!;
    if (isShown(data, isDetail)) return { at, given };
    if (!isDetail && !data.is_pass && isGiven(data)) given.push(module[at]!);
  }
  return { given };
}
