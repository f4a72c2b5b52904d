import { litBars, timeLeft } from './waves';

test.each([
  [30, 75, 10, '00:45'],
  [0, 75, 0, '01:15'],
  [75, 75, 24, '00:00'],
  [0, 0, 0, '00:00'],
])(
  'lights the right bars and shows the time left, %s s into a recording of %s s',
  (position, duration, bars, left) => {
    expect(litBars(position, duration)).toBe(bars);
    expect(timeLeft(position, duration)).toBe(left);
  },
);
