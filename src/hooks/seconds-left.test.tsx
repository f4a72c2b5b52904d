import { act, renderHook } from '@testing-library/react-native';
import { useEffect, type PropsWithChildren } from 'react';

import { useSecondsLeft } from './seconds-left';
import { StandsStill } from './timers';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

it('starts the countdown from the top after the component has been at rest', () => {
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
});

it('shows each number once, and all of them again in the next countdown', () => {
  const shown: number[] = [];
  const { rerender } = renderHook(
    ({ isOpen }: { isOpen: boolean }) => {
      const left = useSecondsLeft(3, isOpen, () => rerender({ isOpen: false }));
      useEffect(() => void shown.push(left), [left]);
    },
    { initialProps: { isOpen: true } },
  );
  const watch = () => [1, 2, 3, 4].forEach(() => pass(1000));
  watch();
  expect(shown).toEqual([3, 2, 1]);
  rerender({ isOpen: true });
  watch();
  expect(shown).toEqual([3, 2, 1, 3, 2, 1]);
});
