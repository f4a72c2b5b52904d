/**
 * A count that a lesson keeps across its steps. They change it in place, which redraws nothing; a
 * step that is given none counts nothing.
 */
export interface Counter {
  current: number;
}

export function countUp(...counters: (Counter | undefined)[]) {
  for (const counter of counters) if (counter) counter.current += 1;
}

export function resetCount(counter: Counter | undefined) {
  if (counter) counter.current = 0;
}
