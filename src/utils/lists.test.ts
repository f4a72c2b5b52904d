import { shuffle, splitArrToTwoArrs } from './lists';

it('shuffles the list in place, with the same chance for every order', () => {
  const counts: Record<string, number> = {};
  for (let i = 0; i < 6000; i++) {
    const list = ['a', 'b', 'c'];
    expect(shuffle(list)).toBe(list);
    const order = list.join('');
    counts[order] = (counts[order] ?? 0) + 1;
  }
  // Each of the six orders should come up about 1000 times. A difference of 200 would be more than six
  // standard deviations.
  expect(Object.values(counts).map((count) => Math.abs(count - 1000) < 200)).toEqual(
    Array(6).fill(true),
  );
});

it('returns an empty list if there is none to shuffle', () => expect(shuffle(null)).toEqual([]));

it.each([
  [[1, 2, 3], [1, 2], [3]],
  [undefined, undefined, undefined],
])('splits %p in half', (list, childArr1, childArr2) =>
  expect(splitArrToTwoArrs(list)).toEqual({ childArr1, childArr2 }),
);
