import { barColor, SEGMENTS, segmentFill } from './skill-bar';
import { badgesFor, springAt, timesOf } from './timeline';

it.each([
  [50, 1],
  [51, 2],
  [89, 2],
  [90, 3],
])('for a score of %s, lights %s badges', (score, badges) => {
  expect(badgesFor(score)).toBe(badges);
});

it.each([
  [0, [0, 0, 0, 0, 0], '#FFE5CC'],
  [30, [100, 50, 0, 0, 0], '#FFBD80'],
  [40, [100, 100, 0, 0, 0], '#FFA24D'],
  [73, [100, 100, 100, 65, 0], '#FF7B01'],
  [100, [100, 100, 100, 100, 100], '#1DAD87'],
])(
  'fills a bar to %s percent segment by segment, and ends in the right colour',
  (percent, filled, color) => {
    const at = (done: number) => SEGMENTS.map((index) => segmentFill(percent, index, done));
    expect(at(5)).toEqual(filled);
    expect(at(1.5)).toEqual([filled[0], filled[1]! / 2, 0, 0, 0]);
    const rgb = [1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16));
    expect(barColor(percent)).toBe(`rgba(${rgb.join(', ')}, 1)`);
  },
);

it('shows the buttons last in a new result, and together with the last badge in an old one', () => {
  const { picture, praise, rise, body, footer } = timesOf(90, false);
  const starts = [picture, praise!, rise, body, footer].map(([from]) => from);
  expect(starts).toEqual([600, 1600, 4600, 5200, 7200]);
  expect(timesOf(90, true).footer[0]).toBe(600);
});

it('lets the spring overshoot a little before it settles', () => {
  expect(Math.max(...[200, 250, 300].map(springAt))).toBeGreaterThan(1.1);
  expect([springAt(-5), springAt(2000)]).toEqual([0, 1]);
  expect(springAt(999)).toBeCloseTo(1, 1);
});
