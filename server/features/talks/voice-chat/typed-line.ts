import { hasty } from '../../../core/typed';

/** How many letters have to be added, left out or changed to get from one text to the other. */
function slipsBetween(one: string, other: string) {
  let row = Array.from({ length: other.length + 1 }, (_, at) => at);
  for (const [line, letter] of [...one].entries()) {
    const next = [line + 1];
    for (const [at, wanted] of [...other].entries()) {
      const changed = row[at]! + Number(letter !== wanted);
      next.push(Math.min(changed, row[at + 1]! + 1, next[at]! + 1));
    }
    row = next;
  }
  return row.at(-1)!;
}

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
