/*
 * Checks when the bar reports the end of a move, using fake timers.
 */
import { act, render, screen } from '@testing-library/react-native';

import { GlobalProgress } from './GlobalProgress';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

test('reports when the bar has stopped moving, but not after it has unmounted', () => {
  const onCompletion = jest.fn();
  render(<GlobalProgress progress={50} onCompletion={onCompletion} />);
  // The bar waits 200 ms and moves for 750 ms, so it ends after 950 ms: 900 is too early, 1100
  // enough.
  wait(900);
  expect(onCompletion).not.toHaveBeenCalled();
  wait(200);
  expect(onCompletion).toHaveBeenCalledTimes(1);

  screen.rerender(<GlobalProgress progress={80} onCompletion={onCompletion} />);
  // Past the 200 ms delay, so the unmount interrupts a running move.
  wait(500);
  screen.unmount();
  wait(2000);
  expect(onCompletion).toHaveBeenCalledTimes(1);
});
