import { renderHook } from '@testing-library/react-native';
import { act } from 'react';

import { pass } from '../testing/render-in-host';
import { useStepExit } from './step-exit';

jest.useFakeTimers();

const showStep = (onNext: () => void) =>
  renderHook((next: () => void) => useStepExit(next), { initialProps: onNext });

test('a step calls onNext once, at the time that the first call of leave has set', () => {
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

test('a step that unmounts while it fades never calls onNext', () => {
  const onNext = jest.fn();
  const { result, unmount } = showStep(onNext);
  act(() => void result.current.leave());
  pass(200);
  unmount();
  pass(10_000);
  expect(onNext).not.toHaveBeenCalled();
});
