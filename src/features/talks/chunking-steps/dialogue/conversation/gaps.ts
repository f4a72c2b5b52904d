import type { DueEvent } from '#/hooks/due-event';

import { isSaid } from '../../logic/is-said';

/** The pause after each attempt, and the additional one after the gap has closed, in milliseconds. */
const JUDGED_FOR = 1500;
const GO_ON_AFTER = 400;

/** After this many misses, another wrong attempt closes the gap, and the conversation continues. */
const LAST_MISS = 2;

interface Attempt {
  /** The recognised words. Empty if there were none. */
  heard: string;
  isRight: boolean;
}

export interface Gap {
  /** The number of wrong attempts before `attempt`. */
  misses: number;
  /** The latest attempt. It is removed when the learner may try again. */
  attempt?: Attempt;
  isClosed?: boolean;
}

export interface Gaps {
  /** All gaps so far, in the order of the conversation. Only the last one can still be open. */
  gaps: readonly Gap[];
  due?: DueEvent<'next'>;
}

export const START: Gaps = { gaps: [{ misses: 0 }] };

type GapsEvent = { heard?: string; missing: string } | 'next';

/** The reducer that lets the learner fill one gap after another, with up to three attempts for each. */
export function fillGaps(state: Gaps, event: GapsEvent): Gaps {
  const past = state.gaps.slice(0, -1);
  const gap = state.gaps.at(-1)!;
  const { attempt, misses, isClosed } = gap;

  if (event !== 'next') {
    if (attempt) return state;
    const { heard = '', missing } = event;
    return {
      gaps: [...past, { misses, attempt: { heard, isRight: isSaid(missing, heard) } }],
      due: { event: 'next', after: JUDGED_FOR },
    };
  }
  if (isClosed) return { gaps: [...state.gaps, { misses: 0 }] };
  if (attempt?.isRight || misses === LAST_MISS) {
    return {
      gaps: [...past, { ...gap, isClosed: true }],
      due: { event: 'next', after: GO_ON_AFTER },
    };
  }
  return { gaps: [...past, { misses: misses + 1 }] };
}

const BLANK = '______';

/** The hint in a gap. It reveals more of the missing words after each miss. */
export function hintOf(missing: string, misses: number) {
  const words = missing.split(/\s+/);
  if (misses === 0) return `${words[0]} ${BLANK}`;
  if (misses === 1 && words.length > 2) return `${words[0]} ${BLANK} ${words.at(-1)}`;
  return missing;
}
