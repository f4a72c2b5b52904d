import { CIRCLE_WIDTH, heldAt, LINE_WIDTH, nearestLevel, stepOf } from './dial';

const WAY = LINE_WIDTH - CIRCLE_WIDTH;

it('lets the knob follow the finger, and snaps it to the end of the track when close', () => {
  const half = CIRCLE_WIDTH / 2;
  expect([-50, half - 1, half, WAY, LINE_WIDTH - half + 1, 900].map(heldAt)).toEqual([
    0,
    0,
    half,
    WAY,
    WAY,
    WAY,
  ]);
});

it.each([
  ['five levels', 5, [0, 0.12, 0.125, 0.74, 1, 1.03], [0, 0, 1, 3, 4, 4]],
  ['more levels than a finger can tell apart', 30, [0.5, 1, 1.03], [15, 29, 29]],
  ['one level', 1, [0, 1], [0, 0]],
  ['no level', 0, [0, 1], [0, 0]],
])('finds the nearest stop on a dial with %s', (_, levels, places, stops) => {
  expect(places.map((part) => nearestLevel(part * WAY, levels))).toEqual(stops);
  expect(stepOf(levels) * Math.max(levels - 1, 1)).toBeCloseTo(WAY);
});
