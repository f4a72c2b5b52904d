import { shuffle } from '#/utils/lists';

/** The positions of the letters that show before they are typed. */
export type Hints = readonly number[];

export const everyPosition = (length: number): Hints => Array.from({ length }, (_, at) => at);

/** How many letters the learner has to guess at the start. */
function getValueInitHintNumberSuggested(length: number) {
  if (length > 7) return 7;
  if (length > 5) return 5;
  return length > 2 ? 2 : 0;
}

/** How many of the remaining letters are given away after a wrong try. */
function getValueDefaultHintNumberSuggested(open: number) {
  if (open > 6) return 3;
  return open > 4 ? 2 : 1;
}

export const firstHints = (length: number): Hints =>
  shuffle([...everyPosition(length)]).slice(getValueInitHintNumberSuggested(length));

/** Adds random hints. At least one letter between two new hints stays open. */
export function withMoreHints(hints: Hints, length: number): Hints {
  const open = everyPosition(length).filter((at) => !hints.includes(at));
  const wanted = getValueDefaultHintNumberSuggested(open.length);
  const picked: number[] = [];

  function pick(low: number, high: number) {
    if (low > high || picked.length === wanted) return;
    const index = low + Math.floor(Math.random() * (high - low));
    const position = open[index];
    if (position === undefined) return;
    picked.push(position);
    pick(low, index - 2);
    pick(index + 2, high);
  }
  pick(0, open.length);

  return [...hints, ...picked];
}
