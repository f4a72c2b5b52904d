import type { DueEvent } from '#/hooks/due-event';

/** The lines of a page, numbered in the order in which they appear. */
export const LINES = { title: 1, number: 2, unit: 3, note: 4 };

interface Shown {
  /** The background has appeared, and the pages are visible. */
  isOpen: boolean;
  /** How many lines of the current page are visible. */
  lines: number;
  hasDots: boolean;
  hasButton: boolean;
  canGoOn: boolean;
}

export interface LookBack extends Shown {
  /** The index of the current page. */
  page: number;
  /** How many of the pages have been open. */
  seen: number;
  /** What is still to appear, in order. Each delay begins when the step before has happened. */
  steps: DueEvent<Partial<Shown>>[];
}

const then = (after: number, event: Partial<Shown>) => ({ after, event });

/**
 * The steps that show a new page. The unit appears when the number has finished counting, three seconds
 * after the page has opened.
 */
const tellAll = () => [
  then(300, { lines: LINES.title }),
  then(500, { lines: LINES.number }),
  then(2200, { lines: LINES.unit }),
  then(500, { lines: LINES.note }),
];

/**
 * The steps of a page that has been open before. Its title stays, and the other lines disappear and come
 * back.
 */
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
    // The way on appears when the first page is complete.
    then(200, { hasDots: true }),
    then(350, { hasButton: true }),
    then(350, { canGoOn: true }),
  ],
};

/**
 * The reducer for the pages. An event is either a step that is due, or the index of the page to which the
 * learner turns.
 */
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

/** How many lines of a page are visible. A page that the learner has left is complete. */
export function linesOf({ page, lines, seen }: LookBack, index: number) {
  if (index === page) return lines;
  return index < seen ? LINES.note : 0;
}
