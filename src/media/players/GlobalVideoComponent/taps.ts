import type { DueEvent } from '#/hooks/due-event';

/**
 * How soon a second tap has to follow to make a double tap, in milliseconds. Android uses the same limit.
 */
const SECOND_TAP_WITHIN = 300;

export interface Taps {
  due?: DueEvent<TapEvent>;
  /** The result of the last taps. Each result is a new object, so that the component notices it. */
  made?: { isDouble: boolean };
}

export type TapEvent = 'tap' | 'stayAlone';

/**
 * The reducer that tells double taps from single ones. A tap counts as single only when no second one has
 * followed in time.
 */
export function countTaps({ due }: Taps, event: TapEvent): Taps {
  if (event === 'stayAlone') return { made: { isDouble: false } };
  return due
    ? { made: { isDouble: true } }
    : { due: { event: 'stayAlone', after: SECOND_TAP_WITHIN } };
}
