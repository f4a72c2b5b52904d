import { act, render, screen } from '@testing-library/react-native';

import { globalLoadingWithRef } from '../overlay-refs';
import { GlobalLoadingWithRef } from './GlobalLoadingWithRef';
import { isHeld } from './hold';
import { useLoadingWhile } from './use-loading-while';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function Asking({ isBusy }: { isBusy: boolean }) {
  useLoadingWhile(isBusy);
  return null;
}

const app = (isBusy: boolean) => (
  <>
    <GlobalLoadingWithRef ref={globalLoadingWithRef} />
    <Asking isBusy={isBusy} />
  </>
);

it('blocks the app until the reply is there, but no longer than ten seconds', () => {
  render(app(true));
  expect(isHeld()).toBe(true);
  screen.rerender(app(false));
  expect(isHeld()).toBe(false);

  screen.rerender(app(true));
  act(() => jest.advanceTimersByTime(9900));
  expect(isHeld()).toBe(true);
  act(() => jest.advanceTimersByTime(200));
  expect(isHeld()).toBe(false);
});
