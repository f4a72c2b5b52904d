import { CLOSED, linesOf, turnPages, type LookBack } from './turn-pages';

/** Runs the steps that are due within `ms` milliseconds. Also returns when each of them happened. */
function run(state: LookBack, ms: number) {
  const happened: [number, object][] = [];
  let now = 0;
  while (state.steps[0] && now + state.steps[0].after <= ms) {
    const { after, event } = state.steps[0];
    now += after;
    happened.push([now, event]);
    state = turnPages(state, event);
  }
  return { state, happened };
}

const shown = (state: LookBack) => [0, 1, 2, 3].map((page) => linesOf(state, page));

it('shows the first page line by line, and only then the way on', () => {
  const { state, happened } = run(CLOSED, 60_000);
  expect(happened).toEqual([
    [2100, { isOpen: true }],
    [2400, { lines: 1 }],
    [2900, { lines: 2 }],
    [5100, { lines: 3 }],
    [5600, { lines: 4 }],
    [5800, { hasDots: true }],
    [6150, { hasButton: true }],
    [6500, { canGoOn: true }],
  ]);
  expect(shown(state)).toEqual([4, 0, 0, 0]);
});

it('shows a new page line by line, and completes the one that the learner has left', () => {
  const first = run(CLOSED, 60_000).state;
  const second = run(turnPages(first, 1), 400).state;
  expect(shown(second)).toEqual([4, 1, 0, 0]);
  const third = turnPages(second, 2);
  expect(shown(third)).toEqual([4, 4, 0, 0]);
  expect(third).toMatchObject({ hasDots: true, hasButton: true, canGoOn: true });
  // The timer of the previous page may still fire.
  expect(turnPages(third, second.steps[0]!.event)).toBe(third);
});

it('hides all but the title when a page is opened again, and shows the rest after three seconds', () => {
  const first = run(CLOSED, 60_000).state;
  const back = turnPages(run(turnPages(first, 1), 60_000).state, 0);
  expect(shown(back)).toEqual([4, 4, 0, 0]);
  const { state, happened } = run(back, 60_000);
  expect(happened).toEqual([
    [300, { lines: 1 }],
    [3000, { lines: 3 }],
    [3500, { lines: 4 }],
  ]);
  // The same happens when the learner turns forward to a page that they have already seen.
  expect(run(turnPages(state, 1), 60_000).happened).toEqual(happened);
});
