import { shuffle, splitArrToTwoArrs } from './lists';

it('shuffles the list itself, every order alike', () => {
  const counts: Record<string, number> = {};
  for (let i = 0; i < 6000; i++) {
    const list = ['a', 'b', 'c'];
    expect(shuffle(list)).toBe(list);
    const order = list.join('');
    counts[order] = (counts[order] ?? 0) + 1;
  }
  // 1000 each are expected; 200 off is more than six standard deviations.
  expect(Object.values(counts).map((count) => Math.abs(count - 1000) < 200)).toEqual(
    Array(6).fill(true),
  );
});

it('shuffles nothing into an empty list', () => expect(shuffle(null)).toEqual([]));

it.each([
  [[1, 2, 3], [1, 2], [3]],
  [undefined, undefined, undefined],
])('splits %p', (list, childArr1, childArr2) =>
  expect(splitArrToTwoArrs(list)).toEqual({ childArr1, childArr2 }),
);
