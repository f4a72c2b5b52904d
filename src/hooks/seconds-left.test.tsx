import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { useSecondsLeft } from './seconds-left';
import { StandsStill } from './timers';

it('counts anew after it has stood still', () => {
  jest.useFakeTimers();
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  const onEnd = jest.fn();
  let isStill = false;
  const wrapper = ({ children }: PropsWithChildren) => (
    <StandsStill value={isStill}>{children}</StandsStill>
  );
  const { result, rerender } = renderHook(() => useSecondsLeft(5, true, onEnd), { wrapper });

  pass(4000);
  expect(result.current).toBe(1);
  isStill = true;
  rerender({});
  pass(10_000);
  expect(onEnd).not.toHaveBeenCalled();
  isStill = false;
  rerender({});
  expect(result.current).toBe(5);
  pass(5000);
  expect(onEnd).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
