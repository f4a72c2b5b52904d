import { litBars, timeLeft } from './waves';

test.each([
  [30, 75, 10, '00:45'],
  [0, 75, 0, '01:15'],
  [75, 75, 24, '00:00'],
  [0, 0, 0, '00:00'],
])(
  '%s s into a recording of %s s, the right bars are lit and the right time is left',
  (position, duration, bars, left) => {
    expect(litBars(position, duration)).toBe(bars);
    expect(timeLeft(position, duration)).toBe(left);
  },
);
