import type { DueEvent } from '#/hooks/due-event';

/** Milliseconds for which a verdict is shown, and from then to the next line. */
const JUDGED_FOR = 1500;
const GO_ON_AFTER = 400;

/** With the third miss the conversation goes on. */
const LAST_MISS = 2;

interface Attempt {
  /** Empty when nothing was recognised. */
  heard: string;
  isRight: boolean;
}

export interface Gap {
  /** Those that the learner tries again after. */
  misses: number;
  /** Until the next one may begin. A closed gap keeps its last. */
  attempt?: Attempt;
  isClosed?: boolean;
}

export interface Gaps {
  /** In the order of the conversation. The last one is still to be filled. */
  gaps: readonly Gap[];
  due?: DueEvent<'next'>;
}

export const START: Gaps = { gaps: [{ misses: 0 }] };

type GapsEvent = { heard?: string; missing: string } | 'next';

/** Only letters and blanks are heard. */
const spoken = (text: string) =>
  text
    .trim()
    .replace(/[^A-Za-z ]/g, '')
    .toLowerCase();

/** Lets the learner fill one gap after another, each in three attempts at most. */
export function fillGaps(state: Gaps, event: GapsEvent): Gaps {
  const past = state.gaps.slice(0, -1);
  const gap = state.gaps.at(-1)!;
  const { attempt, misses, isClosed } = gap;

  if (event !== 'next') {
    if (attempt) return state;
    const { heard = '', missing } = event;
    const isRight = heard !== '' && spoken(heard) === spoken(missing);
    return {
      gaps: [...past, { misses, attempt: { heard, isRight } }],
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

/** Says more of the missing words after each miss. */
export function hintOf(missing: string, misses: number) {
  const words = missing.split(' ');
  if (misses === 0) return `${words[0]} ${BLANK}`;
  if (misses === 1 && words.length > 2) return `${words[0]} ${BLANK} ${words.at(-1)}`;
  return missing;
}
