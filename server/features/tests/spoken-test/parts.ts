import { sum } from '../../../core/sum';
import type { TestPart } from './content/types';

/** How many answers the ear has to understand for the learner to pass a part. */
const ENOUGH = 2;

interface PartVerdict {
  /** The number of the part, counted from 1. */
  order: number;
  isPassed: boolean;
  /** Whether the test ends with this part, because it is the last one or the learner has failed it. */
  isLast: boolean;
}

/** The verdict on the part that ends with the last of these answers. Undefined if no part ends there. */
export function closedPart(
  parts: readonly TestPart[],
  answers: readonly { isUnderstood: boolean }[],
): PartVerdict | undefined {
  const order = parts.findIndex(
    (_, at) => sum(parts.slice(0, at + 1).map(({ length }) => length)) === answers.length,
  );
  const part = parts[order];
  if (!part) return undefined;
  const understood = answers.slice(-part.length).filter(({ isUnderstood }) => isUnderstood);
  const isPassed = understood.length >= ENOUGH;
  return { order: order + 1, isPassed, isLast: !isPassed || order === parts.length - 1 };
}
