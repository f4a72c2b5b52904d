import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';

import {
  readNotificationPermission,
  requestNotificationPermission,
} from './notification-permission';

jest.mock('expo-notifications', () => ({
  getPermissionsAsync: jest.fn(),
  requestPermissionsAsync: jest.fn(async () => ({ granted: true })),
}));

it.each([
  ['granted', true, 'granted', 'granted'],
  ['undetermined', true, 'denied', 'granted'],
  ['denied', false, 'blocked', 'blocked'],
])(
  'reads the permission, and asks for it if possible (%s, may ask again: %s)',
  async (status, canAskAgain, read, requested) => {
    jest.mocked(getPermissionsAsync).mockResolvedValue({ status, canAskAgain } as never);
    expect(await readNotificationPermission()).toBe(read);
    expect(await requestNotificationPermission()).toBe(requested);
    expect(requestPermissionsAsync).toHaveBeenCalledTimes(read === 'denied' ? 1 : 0);
    jest.clearAllMocks();
  },
);
