import NetInfo from '@react-native-community/netinfo';
import { act, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { updateStatusModalShow } from '#/store/flags';

import { toastRef } from '../overlay-refs';
import { pass, renderInHost } from '../testing/render-in-host';
import { GlobalSmallToast, type GlobalSmallToastHandle } from './GlobalSmallToast';
import { GlobalToast } from './GlobalToast';
import { showError, showSuccess } from './toast-facade';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('the top toast', () => {
  it('does nothing before it is mounted', () => expect(() => showError()).not.toThrow());

  it('hides a second text when the time of the first is over', () => {
    renderInHost(<GlobalToast ref={toastRef} />);
    act(() => showError({ title: 'First' }));
    pass(1000);
    act(() => showSuccess({ title: 'Second' }));
    expect(screen.queryByText('First')).toBeNull();
    pass(1900);
    expect(screen.getByText('Second')).toBeTruthy();
    pass(200);
    expect(screen.queryByText('Second')).toBeNull();

    // The second text's timer has been cleared, so a later toast stays for its full time.
    act(() => showError({ title: 'Third' }));
    pass(2900);
    expect(screen.getByText('Third')).toBeTruthy();
    pass(200);
    expect(screen.queryByText('Third')).toBeNull();
  });

  it.each([
    [true, 'THE LUMORA đang gặp chút vấn đề, bạn chờ chút nhé!'],
    [false, 'Bạn bị lỗi mạng rồi, kiểm tra lại nha.'],
  ])(
    'says whether the connection is at fault if it has no title (connected: %p)',
    async (isConnected, text) => {
      jest.mocked(NetInfo.fetch).mockResolvedValueOnce({ isConnected } as never);
      renderInHost(<GlobalToast ref={toastRef} />);
      await act(async () => showError());
      expect(screen.getByText(text)).toBeTruthy();
    },
  );

  it('keeps a newer text when the state of the connection arrives late', async () => {
    let answer = (_state: { isConnected: boolean }) => {};
    jest
      .mocked(NetInfo.fetch)
      .mockReturnValueOnce(new Promise((resolve) => (answer = resolve as never)));
    renderInHost(<GlobalToast ref={toastRef} />);
    act(() => showError());
    act(() => showError({ title: 'Sai mật khẩu' }));
    await act(async () => answer({ isConnected: false }));
    expect(screen.getByText('Sai mật khẩu')).toBeTruthy();
  });
});

describe('the small toast', () => {
  const toast = createRef<GlobalSmallToastHandle>();
  const onHidden = jest.fn();
  beforeEach(() => onHidden.mockClear());

  it('gives each new text its full time', () => {
    renderInHost(<GlobalSmallToast ref={toast} handleAfterHideToast={onHidden} />);
    act(() => toast.current?.handleShow('Good'));
    pass(1500);
    act(() => toast.current?.handleShow('Better'));
    pass(1500);
    expect(screen.getByText('Better')).toBeTruthy();
    pass(500);
    expect(screen.queryByText('Better')).toBeNull();
    expect(onHidden).toHaveBeenCalledTimes(1);
  });

  it("doesn't use up its time while a window covers it", () => {
    const { store } = renderInHost(<GlobalSmallToast ref={toast} />);
    const cover = (isModalShow: boolean) =>
      act(() => void store.dispatch(updateStatusModalShow({ data: { isModalShow } })));
    act(() => toast.current?.handleShow('Good'));
    cover(true);
    pass(60_000);
    cover(false);
    pass(1900);
    expect(screen.getByText('Good')).toBeTruthy();
    pass(200);
    expect(screen.queryByText('Good')).toBeNull();
  });

  it('stays until it is hidden if it has no duration', () => {
    renderInHost(<GlobalSmallToast ref={toast} duration={null} handleAfterHideToast={onHidden} />);
    act(() => toast.current?.handleShow('Good'));
    pass(60000);
    expect(screen.getByText('Good')).toBeTruthy();
    act(() => toast.current?.handleHide());
    expect(screen.queryByText('Good')).toBeNull();
    expect(onHidden).toHaveBeenCalledTimes(1);
  });
});
