import { act, fireEvent, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { popupNotification } from '#/components/overlay-refs';
import { pass, renderInHost } from '#/components/testing/render-in-host';
import { requestNotificationPermission } from '#/platform/push/notification-permission';
import { GlobalVariable } from '#/services/global-variable';
import { trackPress } from '#/services/tracking';
import { store } from '#/store/store';

import { PopupNotification } from './PopupNotification';

jest.mock('#/platform/push/notification-permission', () => ({
  requestNotificationPermission: jest.fn(),
}));
jest.mock('#/platform/push/push-token', () => ({ readPushToken: async () => 'push-1' }));
jest.mock('#/services/tracking', () => ({ trackPress: jest.fn() }));

const dispatch = jest.spyOn(store, 'dispatch');

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  Object.assign(GlobalVariable, { accessToken: 'tok', fcmToken: '' });
});
afterEach(() => jest.useRealTimers());

it.each([
  ['Bật thông báo', 'granted', ['pu_noti_done'], 'push-1'],
  ['Bật thông báo', 'denied', [], ''],
  ['Để sau', 'granted', ['pu_noti_later'], ''],
] as const)(
  'closes after "%s" if the permission is %s, and sends the server nothing',
  async (button, status, presses, token) => {
    jest.mocked(requestNotificationPermission).mockResolvedValue(status);
    renderInHost(
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <PopupNotification />
      </SafeAreaInsetsContext>,
    );
    act(() => popupNotification.current?.onShow());
    pass(1000);
    fireEvent.press(screen.getByText(button));
    await act(() => jest.advanceTimersByTimeAsync(1000));

    expect(screen.queryByText(button, { includeHiddenElements: true })).toBeNull();
    expect(jest.mocked(trackPress).mock.calls.map(([, widget]) => widget)).toEqual(presses);
    expect(GlobalVariable.fcmToken).toBe(token);
    expect(dispatch).not.toHaveBeenCalled();
  },
);
