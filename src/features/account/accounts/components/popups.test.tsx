/*
 * Opens both popups through their shared refs, as the rest of the app does, and checks what they
 * show and what they trigger. Fake timers stand in for the time that opening and closing take, so
 * `pass` has to run between a press and its delayed effect. Navigation is mocked, while the Redux
 * state comes from the store that `renderInHost` returns.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { modalLogout, registerRef } from '#/components/overlay-refs';
import { pass, renderInHost } from '#/components/testing/render-in-host';
import { SCREEN_NAME } from '#/constants/route-names';
import { navigate, replace } from '#/services/navigation';

import ModalLogout from './ModalLogout';
import { PopupRegister } from './PopupRegister';

jest.mock('#/services/navigation', () => ({ navigate: jest.fn(), replace: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  // The navigation mocks are shared by all tests here. Without this, the calls from the first test
  // would break `not.toHaveBeenCalled()` in the second.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

describe('PopupRegister', () => {
  // `void` drops the render result, because Jest accepts only a promise or undefined from a hook.
  beforeEach(() => void renderInHost(<PopupRegister />));

  it('opens the sign-up once the popup has closed, but the sign-in immediately', () => {
    act(() => registerRef.current?.onShow());
    pass(1000);
    fireEvent.press(screen.getByText('Tạo tài khoản miễn phí'));
    pass(400);
    // The popup is still closing 400 ms after the press. The navigation may come only in the 1000
    // ms that follow.
    expect(navigate).not.toHaveBeenCalled();
    pass(1000);
    const params = expect.objectContaining({ type: 'REGISTER' });
    expect(navigate).toHaveBeenCalledWith(SCREEN_NAME.REGISTER_SCREEN, params);

    act(() => registerRef.current?.onShow());
    pass(500);
    fireEvent.press(screen.getByText('Tôi đã có tài khoản'));
    // No time passes between the press and this check, which proves that the sign-in doesn't wait
    // for the popup to close.
    expect(navigate).toHaveBeenLastCalledWith(SCREEN_NAME.LOGIN_SCREEN, params);
  });

  it('replaces the list of stages with the sign-in if the popup was opened there', () => {
    act(() => registerRef.current?.onShow(SCREEN_NAME.STAGES_SCREEN));
    pass(500);
    fireEvent.press(screen.getByText('Tôi đã có tài khoản'));
    expect(replace).toHaveBeenCalledTimes(1);
    expect(navigate).not.toHaveBeenCalled();
  });

  it('shows the title that it is opened with, and its default title when it is opened again without one', () => {
    act(() => registerRef.current?.onShowTitle('Hết lượt nói', ''));
    expect(screen.getByText('Hết lượt nói')).toBeTruthy();
    expect(screen.getByText('Bạn cần đăng nhập để có thể sử dụng tính năng này')).toBeTruthy();
    // The popup is still open here, so this also shows that a second call swaps the text in place.
    act(() => registerRef.current?.onShow());
    expect(screen.getByText('Bạn chưa đăng nhập')).toBeTruthy();
  });
});

it('pauses players while ModalLogout is open, and repeats its last message if it is opened without a new one', () => {
  const { store } = renderInHost(<ModalLogout />);
  const isPaused = () => store.getState().app.isModalShow;
  act(() => modalLogout.current?.onShow('Signed in elsewhere'));
  act(() => modalLogout.current?.onShow());
  pass(1000);
  // The `u` flag makes `{10}` count whole emoji. Without it, the count would apply to only the
  // second half of the surrogate pair.
  expect(screen.getByText(/^😲{10}\sSigned in elsewhere$/u)).toBeTruthy();
  expect(isPaused()).toBe(true);

  fireEvent.press(screen.getByText('Ok, tớ hiểu rồi'));
  pass(1000);
  expect(isPaused()).toBe(false);
  expect(screen.queryByText(/Signed in/)).toBeNull();
});
