import { STEP_FINISH_TEST } from '#/constants/stage-codes';

import type { TestQuestion } from '../records';
import { isAnswerable, isKnown } from './content';
import type { PlacedQuestion } from './sections';

export interface NextQuestion {
  /** Its index; absent when there is none left. */
  at?: number;
  /** Those that count as right when the learner gets past them. */
  given: PlacedQuestion[];
}

const isGiven = ({ subtype }: TestQuestion) => subtype === STEP_FINISH_TEST.TAB_JOINING_WORD;

function isShown(question: TestQuestion, isDetail: boolean) {
  // Whoever looks back sees all that was answered.
  if (isDetail) return isKnown(question) && !isGiven(question);
  return !question.is_pass && isAnswerable(question);
}

/** The next question to show after the one at `from`, or before it. */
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
