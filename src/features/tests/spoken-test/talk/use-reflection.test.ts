import { renderHook } from '@testing-library/react-native';

import { useReflection } from './use-reflection';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the time to think ends with the press that begins a take, not with the one that ends it', () => {
  const onThought = jest.fn();
  const { result, rerender } = renderHook(
    ({ maySpeak }: { maySpeak: boolean }) => useReflection(maySpeak, onThought),
    { initialProps: { maySpeak: false } },
  );
  const pressAfter = (ms: number) => {
    jest.advanceTimersByTime(ms);
    result.current();
  };
  jest.advanceTimersByTime(3000);
  rerender({ maySpeak: true });
  pressAfter(4600);
  pressAfter(5000);
  rerender({ maySpeak: false });
  rerender({ maySpeak: true });
  pressAfter(900);
  expect(onThought.mock.calls).toEqual([[4], [0]]);
});
