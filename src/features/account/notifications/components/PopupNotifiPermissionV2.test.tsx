import { act, fireEvent, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { popupNotificationV2Ref } from '#/components/overlay-refs';
import { pass, renderInHost } from '#/components/testing/render-in-host';
import { updateStatusNotification } from '#/features/account/accounts/store/actions';
import { openAppSettings } from '#/platform/microphone/mic-permission';
import {
  readNotificationPermission,
  requestNotificationPermission,
} from '#/platform/push/notification-permission';
import { readPushToken } from '#/platform/push/push-token';
import { GlobalVariable } from '#/services/global-variable';
import { trackPress } from '#/services/tracking';
import { store } from '#/store/store';

import { sendFcmToken } from '../requests';
import { PopupNotifiPermissionV2 } from './PopupNotifiPermissionV2';

jest.mock('#/platform/push/notification-permission', () => ({
  readNotificationPermission: jest.fn(),
  requestNotificationPermission: jest.fn(),
}));
jest.mock('#/platform/push/push-token', () => ({ readPushToken: jest.fn() }));
jest.mock('#/platform/microphone/mic-permission', () => ({
  openAppSettings: jest.fn(async () => {}),
}));
jest.mock('#/services/tracking', () => ({ trackPress: jest.fn(), trackingScreen: jest.fn() }));

let changeAppState: (state: AppStateStatus) => void;
const onDone = jest.fn();
const dispatch = jest.spyOn(store, 'dispatch');

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    changeAppState = listener;
    return { remove() {} } as ReturnType<typeof AppState.addEventListener>;
  });
  jest.mocked(readPushToken).mockResolvedValue('push-1');
  GlobalVariable.accessToken = 'tok';
});
afterEach(() => jest.useRealTimers());

const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

async function answer(button: string) {
  renderInHost(<PopupNotifiPermissionV2 />);
  act(() => popupNotificationV2Ref.current?.onShow('Nhắc bạn học nhé?', 'Mỗi ngày', onDone));
  pass(1000);
  fireEvent.press(screen.getByText(button));
  expect(onDone).not.toHaveBeenCalled();
  await settle();
}

const presses = () => jest.mocked(trackPress).mock.calls.map(([, widget]) => widget);

const TOLD = [
  sendFcmToken({ data: { device_token: 'push-1' } }),
  updateStatusNotification({ data: { isAllowNotification: true } }),
];
const told = () => dispatch.mock.calls.map(([action]) => action);

it('continues without a request for the permission if the learner puts it off', async () => {
  await answer('Để sau');
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(presses()).toEqual(['pu_noti_later']);
  expect(requestNotificationPermission).not.toHaveBeenCalled();
});

it.each([
  ['allowed', 'granted', 'tok', ['pu_bat_noti', 'pu_noti_done'], TOLD],
  ['allowed by a guest', 'granted', undefined, ['pu_bat_noti', 'pu_noti_done'], []],
  ['refused', 'denied', 'tok', ['pu_bat_noti'], []],
  ['unavailable in the browser', 'unavailable', 'tok', ['pu_bat_noti'], []],
] as const)('continues when notifications are %s', async (_, status, token, pressed, server) => {
  GlobalVariable.accessToken = token;
  jest.mocked(requestNotificationPermission).mockResolvedValue(status);
  await answer('Bật thông báo');
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(presses()).toEqual(pressed);
  expect(told()).toEqual(server);
});

it('continues if the push service fails', async () => {
  jest.mocked(requestNotificationPermission).mockResolvedValue('granted');
  jest.mocked(readPushToken).mockRejectedValue(new Error('no service'));
  await answer('Bật thông báo');
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(told()).toEqual([]);
});

it.each([
  ['granted', TOLD],
  ['denied', []],
] as const)(
  'waits until the learner is back from the phone\'s settings, where notifications are "%s"',
  async (status, server) => {
    jest.mocked(requestNotificationPermission).mockResolvedValue('blocked');
    jest.mocked(readNotificationPermission).mockResolvedValue(status);
    await answer('Bật thông báo');
    expect(openAppSettings).toHaveBeenCalledTimes(1);
    changeAppState('background');
    await settle();
    expect(onDone).not.toHaveBeenCalled();

    changeAppState('active');
    await settle();
    expect(onDone).toHaveBeenCalledTimes(1);
    expect(told()).toEqual(server);
  },
);
