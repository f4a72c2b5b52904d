import { countsOf, slicesOf } from './slices';

const ring = (type: 'vocab' | 'structure', data: Record<string, number>) => {
  const { counts, total } = countsOf([{ type: 'ipa' }, { type, data }], type);
  const percents = slicesOf(counts, total).map(({ index, percent }) => [index, percent]);
  return { counts, total, percents };
};

it('gives a slice to every status with a count above 0', () => {
  const data = { new_vocab: 3, practice_vocab: 0, close_memorize_vocab: 2, memorize_vocab: 5 };
  expect(ring('vocab', data)).toEqual({
    counts: [3, 0, 2, 5],
    total: 10,
    percents: [
      [0, 30],
      [2, 20],
      [3, 50],
    ],
  });
});

it('writes the percentage on a slice of 6 %, but not on one of 5 %', () => {
  const data = { new_structure: 5, practice_structure: 6, memorize_structure: 89 };
  expect(ring('structure', data).percents).toEqual([
    [0, undefined],
    [1, 6],
    [3, 89],
  ]);
});

it('puts the slices one after another around the ring', () => {
  const slices = slicesOf([1, 1, 0, 1], 3);
  expect(slices.map(({ begin }) => begin * 3)).toEqual([0, 1, 2]);
  expect(slices.map(({ percent }) => percent)).toEqual([33, 33, 33]);
});

it.each([
  ['the statistics aren’t loaded', undefined],
  ['the statistics don’t include words', []],
  ['the statistics of words are empty', [{ type: 'vocab' as const }]],
])('counts nothing if %s', (_, statistics) => {
  expect(countsOf(statistics, 'vocab')).toEqual({ counts: [0, 0, 0, 0], total: 0 });
});
