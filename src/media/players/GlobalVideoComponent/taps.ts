import type { DueEvent } from '#/hooks/due-event';

/** Milliseconds in which a second tap makes a double one. Android's own limit. */
const SECOND_TAP_WITHIN = 300;

export interface Taps {
  due?: DueEvent<TapEvent>;
  /** What the last taps turned out to be: a new value each time. */
  made?: { isDouble: boolean };
}

export type TapEvent = 'tap' | 'stayAlone';

/** Tells a double tap from a single one, which is known only when no second one has come. */
export function countTaps({ due }: Taps, event: TapEvent): Taps {
  if (event === 'stayAlone') return { made: { isDouble: false } };
  return due
    ? { made: { isDouble: true } }
    : { due: { event: 'stayAlone', after: SECOND_TAP_WITHIN } };
}
