import { getLastNotificationResponse } from 'expo-notifications';

import { onPushTap } from './pushes';

jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: () => ({ remove() {} }),
  clearLastNotificationResponse() {},
  getLastNotificationResponse: jest.fn(),
}));

const service = { 'google.message_id': '0:1', 'gcm.n.e': '1', from: '12', collapse_key: 'app' };

it.each([
  ['Android', { data: { ...service, tab: 'gym' } }, { type: 'push' }],
  ['iOS', { data: null }, { type: 'push', payload: { ...service, tab: 'gym' } }],
])(
  "reports only the sender's own data from the push that has started the app on %s",
  (_, content, trigger) => {
    jest.mocked(getLastNotificationResponse).mockReturnValue({
      notification: { request: { identifier: '1', content, trigger } },
    } as never);
    const listener = jest.fn();
    onPushTap(listener);
    expect(listener).toHaveBeenCalledWith({ data: { tab: 'gym' }, isLaunch: true });
  },
);
