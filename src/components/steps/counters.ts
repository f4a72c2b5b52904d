/**
 * A count that a lesson keeps across its steps. The steps change it in place, which causes no render. A step
 * that gets no counter counts nothing.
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
