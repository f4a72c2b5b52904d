import { renderHook } from '@testing-library/react-native';

import {
  useSingleAction as useQuietSingleAction,
  useSingleActionPlush,
} from './quiet-single-action';
import { useDelaySingleAction, useSingleAction } from './single-action';

type Guard = (action: (time: number) => void, time: number) => void;

/**
 * Taps at the given times. Returns which taps have run the action, and when: "200@500" is the tap at 200 ms,
 * which ran at 500 ms.
 */
function tapAt(times: number[], useGuard: () => Guard) {
  const { result } = renderHook(useGuard);
  const ran: string[] = [];
  const start = Date.now();
  for (const time of times) {
    jest.advanceTimersByTime(start + time - Date.now());
    result.current((tap) => ran.push(`${tap}@${Date.now() - start}`), time);
  }
  jest.runAllTimers();
  return ran.join(' ');
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  [[0, 100, 350], '0@0 350@350'],
  [[0, 250, 320, 560], '0@0 320@320 560@560'],
])('allows another tap after 300 ms at most, even if the learner keeps tapping: %p', (times, ran) =>
  expect(tapAt(times, () => useSingleAction().singleAction)).toBe(ran),
);

it.each([
  [300, [0, 200, 400, 650, 960], '0@0 960@960'],
  [2000, [0, 1900, 3800, 5900], '0@0 5900@5900'],
])(
  'waits for %p ms without a tap, if the guard comes from `quiet-single-action`: %p',
  (window, times, ran) => {
    expect(tapAt(times, () => useQuietSingleAction(window).singleAction)).toBe(ran);
    expect(tapAt(times, () => useSingleActionPlush(window).singleActionPlush)).toBe(ran);
  },
);

it('runs only the last tap of a burst, after a delay', () => {
  expect(tapAt([0, 100, 200], () => useDelaySingleAction().delaySingleAction)).toBe('200@500');
});
