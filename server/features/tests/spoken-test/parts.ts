import { sum } from '../../../core/sum';
import type { TestPart } from './content/types';

/** So many understood answers pass a part. */
const ENOUGH = 2;

interface PartVerdict {
  /** From 1. */
  order: number;
  isPassed: boolean;
  /** A failed part ends the test, and so does the last one. */
  isLast: boolean;
}

/** The part that closes with the last of these answers, if one does. */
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
