/*
 * Checks that the settings prompt opens for the status 'blocked' and stays closed for 'denied',
 * with the permission reader and the registration mocked. `show` settles the permission, renders
 * the prompt and moves the clock on, and only then does a test look at the screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { _registerNotify } from '#/features/account/notifications/register';
import { readNotificationPermission } from '#/platform/push/notification-permission';

import { BlockedNotices } from './BlockedNotices';

jest.mock('#/platform/push/notification-permission', () => ({
  readNotificationPermission: jest.fn(),
}));
jest.mock('#/theme/sizes', () => ({
  ...jest.requireActual('#/theme/sizes'),
  useNavPadding: () => 0,
}));
jest.mock('#/features/account/notifications/register', () => ({ _registerNotify: jest.fn() }));

async function show(status: 'blocked' | 'denied') {
  // Comes before the render, so that timers started by it are fake ones too.
  jest.useFakeTimers();
  jest.mocked(readNotificationPermission).mockResolvedValue(status);
  renderInHost(<BlockedNotices />);
  // Lets the mocked promise resolve and its state update land before the clock moves.
  await act(async () => {});
  pass(1000);
}
afterEach(() => jest.useRealTimers());

it("leads to the phone's settings if notifications are blocked there", async () => {
  await show('blocked');
  fireEvent.press(screen.getByText('Bật ngay'));
  expect(_registerNotify).toHaveBeenCalledTimes(1);
  // Gives the window time to close before its text is looked for.
  pass(1000);
  expect(screen.queryByText('Bật thông báo')).toBeNull();
});

it('stays closed if the app can still ask for permission', async () => {
  await show('denied');
  expect(screen.queryByText('Bật thông báo')).toBeNull();
});
