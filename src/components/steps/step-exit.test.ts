import { renderHook } from '@testing-library/react-native';
import { act } from 'react';

import { pass } from '../testing/render-in-host';
import { useStepExit } from './step-exit';

jest.useFakeTimers();

const showStep = (onNext: () => void) =>
  renderHook((next: () => void) => useStepExit(next), { initialProps: onNext });

test('a step hands over once, at the time of its first exit, to whoever waits then', () => {
  const [earlier, onNext] = [jest.fn(), jest.fn()];
  const { result, rerender } = showStep(earlier);
  act(() => {
    expect(result.current.leave({ wait: 1300 })).toBe(true);
    expect(result.current.leave()).toBe(false);
  });
  pass(1649);
  rerender(onNext);
  expect(onNext).not.toHaveBeenCalled();
  pass(1);
  expect(onNext.mock.calls).toEqual([[]]);
  pass(10_000);
  expect(onNext).toHaveBeenCalledTimes(1);
  expect(earlier).not.toHaveBeenCalled();
});

test('a step that is taken away while it fades never hands over', () => {
  const onNext = jest.fn();
  const { result, unmount } = showStep(onNext);
  act(() => void result.current.leave());
  pass(200);
  unmount();
  pass(10_000);
  expect(onNext).not.toHaveBeenCalled();
});
