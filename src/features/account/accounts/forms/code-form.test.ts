/*
 * Tests the countdown by itself and then the limit on requests in the form that uses it. Fake
 * timers move both the intervals and `Date.now()`, on which the countdown relies.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useCodeForm } from './code-form';
import { useCountdown } from './countdown';

const SECOND = 1000;
const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * SECOND));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('useCountdown', () => {
  const start = (seconds: number) => {
    const { result } = renderHook(() => useCountdown(seconds));
    return { left: () => result.current[0], restart: () => act(() => result.current[1]()) };
  };

  it('counts down to 0 second by second, and can start again at any time', () => {
    const { left, restart } = start(3);
    const seen = [left()];
    for (let second = 1; second <= 5; second += 1) {
      pass(1);
      seen.push(left());
    }
    expect(seen).toEqual([3, 2, 1, 0, 0, 0]);

    restart();
    expect(left()).toBe(3);
    // The restart below falls between two ticks. The half second that has already passed must not
    // shorten the new countdown's first second.
    pass(1.5);
    expect(left()).toBe(2);
    restart();
    expect(left()).toBe(3);
    pass(1);
    expect(left()).toBe(2);
  });

  it('also counts the time while the app was in the background', () => {
    const { left } = start(30);
    pass(2);
    // This moves the clock without running any timers, as if the app were suspended. In all, 2 +
    // 20 + 1 = 23 of the 30 seconds pass, so 7 are left, where counting ticks would give 27.
    jest.setSystemTime(Date.now() + 20 * SECOND);
    pass(1);
    expect(left()).toBe(7);
  });
});

it('allows five requests for another code', () => {
  const { result } = renderHook(useCodeForm);
  const request = () => act(() => result.current.onRequest());
  for (let count = 1; count <= 4; count += 1) request();
  expect(result.current).toMatchObject({ isUsedUp: false, secondsLeft: 30 });
  request();
  // The countdown runs out here, so `isUsedUp` alone keeps the link disabled from now on.
  pass(60);
  expect(result.current).toMatchObject({ isUsedUp: true, secondsLeft: 0 });
});
