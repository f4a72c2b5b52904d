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

/** Each letter is an item. */
const answer =
  (letters: string, totalPages = 3) =>
  ({ asked }: State): PagingEvent<string> => ({
    type: 'answer',
    ask: asked!,
    page: { items: [...letters], totalPages },
    idOf: (letter) => letter,
  });
const failure = ({ asked }: State): PagingEvent<string> => ({ type: 'failure', ask: asked! });
const nearEnd: Step = { type: 'nearEnd' };
const retry: Step = { type: 'retry' };
const reload: Step = { type: 'reload' };
const pull: Step = { type: 'reload', isPulled: true };
const otherQuery: Step = { type: 'query', query: 'other' };

const after = (steps: Step[], start = startPaging<string>('')) =>
  steps.reduce(
    (state: State, step) => paging(state, typeof step === 'function' ? step(state) : step),
    start,
  );

const first = answer('ab');

it.each<[string, Step[], object]>([
  ['begins with page 1', [nearEnd], { asks: 1, isLoading: true, next: 'none' }],
  ['joins pages', [first, nearEnd, answer('cd'), nearEnd], { shows: 'abcd', asks: 3 }],
  ['ends with the last page', [answer('ab', 1), nearEnd], { asks: undefined, next: 'none' }],
  ['holds no item twice', [first, nearEnd, answer('bcc')], { shows: 'abc', next: 'due' }],
  ['goes past an empty first page', [answer('')], { asks: 2, isLoading: true }],
  ['is empty', [answer('', 0)], { asks: undefined, isLoading: false, isFailed: false }],
  ['tries a first page again', [failure, retry], { asks: 1, isLoading: true, isFailed: false }],
  [
    'lets a failed page wait for a press',
    [first, nearEnd, failure, nearEnd],
    { shows: 'ab', asks: undefined, next: 'failed' },
  ],
  ['skips no page that has failed', [first, nearEnd, failure, retry], { asks: 2, next: 'waiting' }],
  ['keeps its rows during a reload', [first, reload, nearEnd], { asks: 1, isLoading: false }],
  [
    'begins anew with the answer to a pull',
    [first, nearEnd, answer('cd'), pull, answer('xa'), nearEnd],
    { shows: 'xa', asks: 2, isPulled: false },
  ],
  [
    'goes on after a failed pull',
    [first, nearEnd, answer('cd'), pull, failure, nearEnd],
    { shows: 'abcd', asks: 3, isPulled: false },
  ],
  ['hides the rows of another query', [first, otherQuery], { asks: 1, isLoading: true }],
  [
    'adds nothing to the rows of another query',
    [first, otherQuery, failure, nearEnd],
    { shows: 'ab', asks: undefined, isLoading: false, next: 'failed' },
  ],
  [
    'asks again for the first page of another query, not for the next one of the last',
    [first, otherQuery, failure, retry],
    { asks: 1, isLoading: true, next: 'none' },
  ],
])('%s', (_, steps, expected) => {
  const state = after(steps);
  const seen = { ...statusOf(state), shows: state.items.join(''), asks: state.asked?.page };
  expect(seen).toMatchObject(expected);
});

it.each<[string, FirstPage<string>, Step[], object]>([
  ['goes on from it', { items: ['a'], totalPages: 2 }, [nearEnd], { shows: 'a', asks: 2 }],
  ['has no other without one', { totalPages: 2 }, [nearEnd], { shows: '', asks: undefined }],
  [
    'begins anew with another',
    { items: ['a'], totalPages: 3 },
    [nearEnd, { type: 'query', query: '', firstPage: { items: ['x'], totalPages: 3 } }, nearEnd],
    { shows: 'x', asks: 2 },
  ],
])('given a first page, %s', (_, firstPage, steps, expected) => {
  const state = after(steps, startPaging('', firstPage));
  expect({ shows: state.items.join(''), asks: state.asked?.page }).toEqual(expected);
});

it('asks for one page at a time', () => {
  const asking = after([first, nearEnd]);
  expect(after([nearEnd, retry], asking)).toBe(asking);
});

it.each<[string, Step[], Step]>([
  ['a next page from before a pull', [first, nearEnd], pull],
  ['a first page from before a reload', [], reload],
  ['a first page of another query', [], otherQuery],
])('takes no notice of %s', (_, steps, beginAnew) => {
  const before = after(steps);
  const now = after([beginAnew], before);
  expect(after([answer('yz')(before), failure(before)], now)).toBe(now);
});
