import { makeMutable } from 'react-native-reanimated';

import { calculateLayout, insert, lastOrder, positionAt, remove, type Offset } from './layout';

/** The tests lay out four words of these widths in a container of 200, with rows 50 apart. */
const WIDTHS = [100, 60, 40, 90];
const CONTAINER = 200;

const bank = (orders: number[]): Offset[] =>
  WIDTHS.map((width, index) => ({
    order: makeMutable(orders[index]!),
    x: makeMutable(0),
    y: makeMutable(0),
    width,
    originalX: 0,
    originalY: 0,
  }));
const ordersOf = (offsets: Offset[]) => offsets.map(({ order }) => order.value);

function placesOf(orders: number[], rtl?: boolean) {
  const offsets = bank(orders);
  calculateLayout(offsets, CONTAINER, 45, 5, rtl);
  return offsets.map(({ order, x, y }) => (order.value < 0 ? null : [x.value, y.value]));
}

it('lays out the words of the answer in rows', () => {
  expect(placesOf([1, 0, 2, 3])).toEqual([
    [60, 0],
    [0, 0],
    [160, 0],
    [0, 50],
  ]);
  expect(placesOf([-1, 1, -1, 0])).toEqual([null, [90, 0], null, [0, 0]]);
  expect(placesOf([0, 1, -1, 2], true)).toEqual([[100, 0], [40, 0], null, [110, 50]]);
});

it('puts a word that is wider than a row on a row of its own', () => {
  const offsets = bank([1, 0, 2, -1]);
  offsets[0]!.width = 300;
  calculateLayout(offsets, CONTAINER, 45, 5);
  expect(offsets.map(({ y }) => y.value)).toEqual([50, 0, 100, 0]);
});

it('leaves no gaps in the positions when words move', () => {
  const offsets = bank([2, 0, -1, 1]);
  remove(offsets, 1);
  expect(ordersOf(offsets)).toEqual([1, -1, -1, 0]);
  insert(offsets, 2, lastOrder(offsets));
  expect(ordersOf(offsets)).toEqual([1, -1, 2, 0]);
  insert(offsets, 2, 0);
  expect(ordersOf(offsets)).toEqual([2, -1, 0, 1]);
});

it.each([
  ['before the middle of the first word', { x: 40, row: 0 }, 0],
  ['past the middle of the first word', { x: 60, row: 0 }, 1],
  ['at the end of a row', { x: 190, row: 0 }, 2],
  ['at the start of the next row', { x: 10, row: 1 }, 2],
  ['below all rows', { x: 10, row: 3 }, 3],
])('finds the position of a word held %s', (_, middle, position) => {
  // The position is the same whether the held word is still in the bank or already somewhere in the answer.
  for (const order of [-1, 0, 3]) {
    const offsets = bank([-1, -1, -1, -1]);
    [0, 1, 3].forEach((index) => insert(offsets, index, lastOrder(offsets)));
    if (order >= 0) insert(offsets, 2, order);
    expect(positionAt(offsets, 2, middle, CONTAINER)).toBe(position);
  }
});
