/*
 * Tests the thinking time with fake timers, which also move `Date.now`, so advancing them counts
 * as time passing for the hook.
 */
import { renderHook } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';

import { StandsStill } from '#/hooks/timers';

import { useReflection } from './use-reflection';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the thinking time ends when the learner starts a take, not when they finish it', () => {
  const onThought = jest.fn();
  const { result, rerender } = renderHook(
    ({ maySpeak }: { maySpeak: boolean }) => useReflection(maySpeak, onThought),
    { initialProps: { maySpeak: false } },
  );
  const pressAfter = (ms: number) => {
    jest.advanceTimersByTime(ms);
    result.current();
  };
  // These 3 seconds pass before the learner may speak, so they don't count.
  jest.advanceTimersByTime(3000);
  rerender({ maySpeak: true });
  pressAfter(4600);
  // The press after 4.6 seconds has reported 4 and cleared the start, so this one reports nothing.
  // The clock starts again only when `maySpeak` turns false and then true.
  pressAfter(5000);
  rerender({ maySpeak: false });
  rerender({ maySpeak: true });
  pressAfter(900);
  expect(onThought.mock.calls).toEqual([[4], [0]]);
});

test('time that passes while a window is open doesn’t count as thinking time', () => {
  const onThought = jest.fn();
  let isStill = false;
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(StandsStill, { value: isStill }, children);
  const { result, rerender } = renderHook(() => useReflection(true, onThought), { wrapper });
  // The window opens after 2 seconds and closes 7 seconds later. That leaves 2 + 2.5 = 4.5
  // seconds, rounded down to 4.
  for (const time of [2000, 7000, 2500]) {
    jest.advanceTimersByTime(time);
    isStill = !isStill;
    rerender({});
  }
  result.current();
  expect(onThought).toHaveBeenCalledWith(4);
});
