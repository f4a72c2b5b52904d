/*
 * Tests the paging rules as plain state changes, without React or a store. `after` feeds a list of
 * steps through `paging`, and the tests compare the rows, the page being requested and the status
 * that `statusOf` derives. Steps that stand for replies are functions of the state, because a
 * reply counts only if it carries the very `Ask` object that the state holds.
 */
import {
  paging,
  startPaging,
  statusOf,
  type FirstPage,
  type Paging,
  type PagingEvent,
} from './paging';

type State = Paging<string>;
type Step = PagingEvent<string> | ((state: State) => PagingEvent<string>);

/** The reply to the current request. Each letter is an item. */
const answer =
  (letters: string, totalPages = 3) =>
  ({ asked }: State): PagingEvent<string> => ({
    type: 'answer',
    ask: asked!,
    page: { items: [...letters], totalPages },
    // A letter is its own id, so `bcc` after `ab` adds only `c`.
    idOf: (letter) => letter,
  });
/**
 * Like `answer`, this needs a request under way. Without one, `ask` would be undefined, match the
 * equally undefined `asked`, and `paging` would throw when it reads the page.
 */
const failure = ({ asked }: State): PagingEvent<string> => ({ type: 'failure', ask: asked! });
const nearEnd: Step = { type: 'nearEnd' };
const retry: Step = { type: 'retry' };
const reload: Step = { type: 'reload' };
const pull: Step = { type: 'reload', isPulled: true };
const otherQuery: Step = { type: 'query', query: 'other' };

/**
 * The default start has already requested page 1, so the first step can be its reply.
 */
const after = (steps: Step[], start = startPaging<string>('')) =>
  steps.reduce(
    (state: State, step) => paging(state, typeof step === 'function' ? step(state) : step),
    start,
  );

const first = answer('ab');

// Two failures of page 1 end differently. After a failed pull, `arrived` is still 2 of 3, so the
// next page is `due` and `nearEnd` requests page 3. After a failed new query, `arrived` is 0 while
// old rows remain, so the status is `failed` and `nearEnd` does nothing.
it.each<[string, Step[], object]>([
  ['begins with page 1', [nearEnd], { asks: 1, isLoading: true, next: 'none' }],
  ['appends the next page', [first, nearEnd, answer('cd'), nearEnd], { shows: 'abcd', asks: 3 }],
  [
    'requests nothing after the last page',
    [answer('ab', 1), nearEnd],
    { asks: undefined, next: 'none' },
  ],
  ['drops duplicate items', [first, nearEnd, answer('bcc')], { shows: 'abc', next: 'due' }],
  ['requests the next page after an empty first page', [answer('')], { asks: 2, isLoading: true }],
  [
    'stops loading when the list is empty',
    [answer('', 0)],
    { asks: undefined, isLoading: false, isFailed: false },
  ],
  ['retries a failed first page', [failure, retry], { asks: 1, isLoading: true, isFailed: false }],
  [
    "doesn't retry a failed page before the learner presses",
    [first, nearEnd, failure, nearEnd],
    { shows: 'ab', asks: undefined, next: 'failed' },
  ],
  [
    'retries the failed page, not the one after it',
    [first, nearEnd, failure, retry],
    { asks: 2, next: 'waiting' },
  ],
  ['keeps its rows during a reload', [first, reload, nearEnd], { asks: 1, isLoading: false }],
  [
    'starts again from the first page after a pull',
    [first, nearEnd, answer('cd'), pull, answer('xa'), nearEnd],
    { shows: 'xa', asks: 2, isPulled: false },
  ],
  [
    'continues with the next page after a failed pull',
    [first, nearEnd, answer('cd'), pull, failure, nearEnd],
    { shows: 'abcd', asks: 3, isPulled: false },
  ],
  [
    'shows that it is loading when the query changes',
    [first, otherQuery],
    { asks: 1, isLoading: true },
  ],
  [
    'adds nothing to the old rows when the new query has failed',
    [first, otherQuery, failure, nearEnd],
    { shows: 'ab', asks: undefined, isLoading: false, next: 'failed' },
  ],
  [
    'retries the first page of the new query, not the next page of the old one',
    [first, otherQuery, failure, retry],
    { asks: 1, isLoading: true, next: 'none' },
  ],
])('%s', (_, steps, expected) => {
  const state = after(steps);
  // `asks` is the page under way, or undefined if there is none. Only the properties named in a
  // case are compared.
  const seen = { ...statusOf(state), shows: state.items.join(''), asks: state.asked?.page };
  expect(seen).toMatchObject(expected);
});

// A given first page counts as arrived, so nothing is requested at the start. Without items,
// `totalPages: 2` is treated as 1 and the list ends there.
it.each<[string, FirstPage<string>, Step[], object]>([
  [
    'continues after a first page that came with another reply',
    { items: ['a'], totalPages: 2 },
    [nearEnd],
    { shows: 'a', asks: 2 },
  ],
  [
    'requests nothing after a first page without items',
    { totalPages: 2 },
    [nearEnd],
    { shows: '', asks: undefined },
  ],
  [
    'starts again when it gets another first page',
    { items: ['a'], totalPages: 3 },
    [nearEnd, { type: 'query', query: '', firstPage: { items: ['x'], totalPages: 3 } }, nearEnd],
    { shows: 'x', asks: 2 },
  ],
])('%s', (_, firstPage, steps, expected) => {
  const state = after(steps, startPaging('', firstPage));
  expect({ shows: state.items.join(''), asks: state.asked?.page }).toEqual(expected);
});

// `toBe` demands the same object, not an equal one: an event that changes nothing must return the
// state it was given.
it('asks for one page at a time', () => {
  const asking = after([first, nearEnd]);
  expect(after([nearEnd, retry], asking)).toBe(asking);
});

// In the last two cases the old and the new request are both for page 1, so the page number can't
// tell them apart. Only the identity of the `Ask` can.
it.each<[string, Step[], Step]>([
  ['a next page that was requested before a pull', [first, nearEnd], pull],
  ['a first page that was requested before a reload', [], reload],
  ['a first page of the previous query', [], otherQuery],
])('ignores %s', (_, steps, beginAnew) => {
  const before = after(steps);
  const now = after([beginAnew], before);
  // Both replies are built from `before`, so they carry the old `Ask`. Passed as functions, they
  // would pick up the new one and be accepted.
  expect(after([answer('yz')(before), failure(before)], now)).toBe(now);
});
