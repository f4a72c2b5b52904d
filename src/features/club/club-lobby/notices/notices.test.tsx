import { act, fireEvent, screen } from '@testing-library/react-native';

import { notificationRef } from '#/components/overlay-refs';
import { pass, renderInHost } from '#/components/testing/render-in-host';

import { saveWatchDemo } from '../requests';
import { ChatNotificationBanner } from './ChatNotificationBanner';
import { ModalNewClub } from './ModalNewClub';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const come = (nickname: string) =>
  act(() => notificationRef.current?.onShow({ nickname, content: 'Hi!' }));

describe('the banner for a chat message', () => {
  it('shows a newer message at once, and for its full time', () => {
    renderInHost(<ChatNotificationBanner />);
    come('Lan');
    pass(1500);
    come('Minh');
    expect(screen.queryByText('Lan')).toBeNull();

    // The banner takes 500 ms to slide in, stays for 2000 ms, and is gone within another 500 ms.
    pass(2900);
    expect(screen.getByText('Minh')).toBeTruthy();
    pass(100);
    expect(screen.queryByText('Minh')).toBeNull();
  });

  it('slides back in for a message that arrives while it slides out', () => {
    renderInHost(<ChatNotificationBanner />);
    come('Lan');
    pass(2700);
    come('Minh');
    pass(2900);
    expect(screen.getByText('Minh')).toBeTruthy();
  });
});

describe('the welcome', () => {
  it.each(['Xem hướng dẫn', 'Đóng'])('calls `onContinue` after "%s" has closed it', (way) => {
    const onContinue = jest.fn();
    const welcome = (isVisible: boolean) => (
      <ModalNewClub isVisible={isVisible} onContinue={onContinue} />
    );
    const { rerender, store } = renderInHost(welcome(false));
    const dispatch = jest.spyOn(store, 'dispatch');
    const saved = saveWatchDemo({});

    for (const times of [1, 2]) {
      rerender(welcome(true));
      pass(1000);
      fireEvent.press(screen.getByRole('button', { name: way }));
      expect(onContinue).toHaveBeenCalledTimes(times - 1);
      pass(1000);
      expect(onContinue).toHaveBeenCalledTimes(times);
      expect(dispatch.mock.calls.filter(([{ type }]) => type === saved.type)).toHaveLength(times);
      rerender(welcome(false));
    }
  });
});
