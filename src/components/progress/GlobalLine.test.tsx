import { act, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { CommonSize } from '#/theme/sizes';

import { GlobalLine, type GlobalLineHandle } from './GlobalLine';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function showLine(length?: number) {
  const ref = createRef<GlobalLineHandle>();
  render(<GlobalLine ref={ref} length={length} />);
  const line = () => ref.current as GlobalLineHandle;
  const expectFilled = (share: number) => {
    act(() => jest.advanceTimersByTime(200));
    expect(screen.getByTestId('global-line-fill')).toHaveAnimatedStyle({
      width: share * CommonSize.srcWidth,
    });
  };
  return { ref, line, expectFilled };
}

test('fills one more part with each call, up to the last one', () => {
  const { line, expectFilled } = showLine(5);
  expectFilled(1 / 5);
  expect(line().isLast()).toBe(false);

  // Each call builds on the one before, even without a render in between.
  act(() => [1, 2, 3, 4].forEach(() => line().onNext()));
  expect(line().getIndexNow()).toBe(5);
  expect(line().isLast()).toBe(true);
  act(() => line().onNext());
  expect(line().getIndexNow()).toBe(5);
  expectFilled(1);
});

test.each([
  ['back to part 2', 2, 2],
  ['to the last part', 5, 5],
  ['nowhere if the target is beyond the end', 6, 4],
  ['to part 5 without a target', 0, 5],
])('at part 4 of 5, moves %s', (_, target, index) => {
  const { line, expectFilled } = showLine(5);
  act(() => line().onNextAddIndex(3));
  act(() => line().onNext(target));
  expect(line().getIndexNow()).toBe(index);
  expectFilled(index / 5);
});

test('fills only the first part when the length changes, but continues counting from where it was', () => {
  const { ref, line, expectFilled } = showLine(0);
  screen.rerender(<GlobalLine ref={ref} length={5} />);
  act(() => line().onNext(3));
  screen.rerender(<GlobalLine ref={ref} length={10} />);
  expectFilled(1 / 10);
  expect(line().getIndexNow()).toBe(3);
  act(() => line().onNext());
  expectFilled(4 / 10);
});
