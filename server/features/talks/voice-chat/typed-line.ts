import { hasty, slipsBetween } from '../../../core/typed';

/** The share of a line's letters that may be typed wrong. With more, the text counts as something else. */
const MOST_SLIPS = 0.2;

/** Finds the line that was typed. Capitals, punctuation and a few slips don't matter. */
export function lineTyped(text: string, lines: string[]) {
  const [nearest] = lines
    .map((line) => ({ line, slips: slipsBetween(hasty(line), hasty(text)) }))
    .filter(({ line, slips }) => slips <= line.length * MOST_SLIPS)
    .sort((a, b) => a.slips - b.slips);
  return nearest?.line;
}
