import { act, fireEvent, screen } from '@testing-library/react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { navigate } from '#/services/navigation';
import { updateStatusFirstLogin } from '#/store/flags';

import NewStartScreen from './NewStartScreen';

jest.mock('#/services/navigation', () => ({
  navigate: jest.fn(),
  getPreviousRoute: () => null,
  getCurrentRoute: () => undefined,
}));

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Presses the login button every tenth of a second. Returns whether each press has opened a screen. */
const pressFor = (tenths: number) =>
  Array.from({ length: tenths }, () => {
    jest.mocked(navigate).mockClear();
    fireEvent.press(screen.getByLabelText('login', { includeHiddenElements: true }));
    pass(100);
    return jest.mocked(navigate).mock.calls.length > 0;
  });

it('takes presses once its entrance animation has ended, or at once if the animation is skipped', () => {
  const { store, rerender } = renderInHost(<NewStartScreen key="first" />);
  expect(pressFor(32)).not.toContain(true);
  pass(500);
  expect(pressFor(1)).toEqual([true]);

  act(() => void store.dispatch(updateStatusFirstLogin({ data: { isFirstLogin: true } })));
  rerender(<NewStartScreen key="second" />);
  expect(pressFor(35)).not.toContain(false);
});
