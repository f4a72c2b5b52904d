import { hasty, slipsBetween } from '../../../core/typed';

/** Of a line's letters. With more of them typed otherwise it is another line. */
const MOST_SLIPS = 0.2;

/** Which of the lines was typed, whatever its capitals and signs, and with a slip here and there. */
export function lineTyped(text: string, lines: string[]) {
  const [nearest] = lines
    .map((line) => ({ line, slips: slipsBetween(hasty(line), hasty(text)) }))
    .filter(({ line, slips }) => slips <= line.length * MOST_SLIPS)
    .sort((a, b) => a.slips - b.slips);
  return nearest?.line;
}
