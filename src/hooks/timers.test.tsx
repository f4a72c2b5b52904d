import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { StandsStill, useStandingClock } from './timers';

it('stops the clock while its component is at rest', () => {
  jest.useFakeTimers();
  let isStill = false;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <StandsStill value={isStill}>{children}</StandsStill>
  );
  const { result, rerender } = renderHook(useStandingClock, { wrapper });
  const begun = result.current();
  const pass = (ms: number, isHeld: boolean) => {
    isStill = isHeld;
    rerender({});
    jest.advanceTimersByTime(ms);
    return result.current() - begun;
  };
  expect([pass(1000, false), pass(5000, true), pass(200, false)]).toEqual([1000, 1000, 1200]);
  jest.useRealTimers();
});
