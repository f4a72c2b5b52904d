import type { DueEvent } from '#/hooks/due-event';

/** A page tells its title first, then a number, its unit and a note. */
export const LINES = { title: 1, number: 2, unit: 3, note: 4 };

interface Shown {
  /** The backdrop stands, and the pages have come. */
  isOpen: boolean;
  /** How many lines of the page in front show. */
  lines: number;
  hasDots: boolean;
  hasButton: boolean;
  canGoOn: boolean;
}

export interface LookBack extends Shown {
  /** The one in front. */
  page: number;
  /** How many of the pages have been in front. */
  seen: number;
  /** What shows next, and what comes after it. */
  steps: DueEvent<Partial<Shown>>[];
}

const then = (after: number, event: Partial<Shown>) => ({ after, event });

/** The number counts for three seconds from the moment in which its page comes. */
const tellAll = () => [
  then(300, { lines: LINES.title }),
  then(500, { lines: LINES.number }),
  then(2200, { lines: LINES.unit }),
  then(500, { lines: LINES.note }),
];

/** The title stays; the rest goes, and comes back. */
const tellAgain = () => [
  then(300, { lines: LINES.title }),
  then(2700, { lines: LINES.unit }),
  then(500, { lines: LINES.note }),
];

export const CLOSED: LookBack = {
  isOpen: false,
  lines: 0,
  hasDots: false,
  hasButton: false,
  canGoOn: false,
  page: 0,
  seen: 1,
  steps: [
    then(2100, { isOpen: true }),
    ...tellAll(),
    // The first page is told to its end before the learner can go on.
    then(200, { hasDots: true }),
    then(350, { hasButton: true }),
    then(350, { canGoOn: true }),
  ],
};

/** Leads through the pages. The learner turns to one by its number. */
export function turnPages(state: LookBack, event: Partial<Shown> | number): LookBack {
  if (typeof event === 'number') {
    const isNew = event === state.seen;
    return {
      ...state,
      page: event,
      seen: isNew ? event + 1 : state.seen,
      lines: isNew ? 0 : LINES.note,
      steps: isNew ? tellAll() : tellAgain(),
    };
  }
  const [due, ...steps] = state.steps;
  return event === due?.event ? { ...state, ...event, steps } : state;
}

/** What a page shows. One that the learner has left is told to its end. */
export function linesOf({ page, lines, seen }: LookBack, index: number) {
  if (index === page) return lines;
  return index < seen ? LINES.note : 0;
}
