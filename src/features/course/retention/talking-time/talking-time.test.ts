/*
 * Checks how a day's minutes become the start, the end and the gain of the bar, and where a date
 * falls in the week.
 */
import { dayIndex, readTalkingTime } from './talking-time';

// The second row passes the target with 12 of 10 minutes, so the bar stops at 100 while the gain
// still counts 3. In the third the minutes fall: the bar shrinks, but the gain stays at 0.
test.each([
  [
    { current: 4, previous: 1, target: 10 },
    { from: 10, to: 40, added: 3 },
  ],
  [
    { current: 12, previous: 9, target: 10 },
    { from: 90, to: 100, added: 3 },
  ],
  [
    { current: 2, previous: 5, target: 10 },
    { from: 50, to: 20, added: 0 },
  ],
  [
    { current: 2, previous: 0, target: 0 },
    { from: 0, to: 0, added: 2 },
  ],
])('the minutes %j move the bar like this: %j', ({ current, previous, target }, read) => {
  const record = {
    current_cumulative_learn_time: current,
    previous_cumulative_learn_time: previous,
    daily_learn_time_target: target,
  };
  expect(readTalkingTime(record)).toEqual(read);
});

test('the week begins on Monday', () => {
  // Months count from 0, so this is 28 December 2026, a Monday.
  expect(dayIndex(new Date(2026, 11, 28))).toBe(0);
  expect(dayIndex(new Date(2026, 11, 27))).toBe(6);
});
