import { areaPath } from './polar';

const numbersOf = (path: string) => path.match(/-?[\d.]+/g)!.map(Number);

it('draws each score on its own axis, and a full score just inside the edge of the chart', () => {
  expect(areaPath([100, 51, 0, 102], 102)).toMatch(
    /^M0\.00 -100\.00C.* 51\.00 -?0\.00C.* -?0\.00 -?0\.00C.* -102\.00 -?0\.00C.* 0\.00 -100\.00Z$/,
  );
});

it('draws only a point when all scores are zero', () => {
  expect(numbersOf(areaPath([0, 0, 0, 0], 100)).every((number) => Math.abs(number) === 0)).toBe(
    true,
  );
});
