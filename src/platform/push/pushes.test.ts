import { onPushTap } from './pushes';

/**
 * The receiver of pushes on a phone. It tells the app of each tap, and also keeps the newest one, even if the
 * app isn't listening yet. Android mounts the app again without emptying it.
 */
const mockPhone = {
  kept: null as object | null,
  listeners: new Set<(tap: object) => void>(),
};

jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener(listener: () => void) {
    mockPhone.listeners.add(listener);
    return { remove: () => mockPhone.listeners.delete(listener) };
  },
  clearLastNotificationResponse() {
    mockPhone.kept = null;
  },
  getLastNotificationResponse: () => mockPhone.kept,
}));

const service = { 'google.message_id': '0:1', 'gcm.n.e': '1', from: '12', collapse_key: 'app' };
const onAndroid = { content: { data: { ...service, tab: 'gym' } }, trigger: { type: 'push' } };
const onPhone = {
  content: { data: null },
  trigger: { type: 'push', payload: { ...service, tab: 'gym' } },
};

/** Taps a push. The app hears of it when `tell` is called, and only if it is listening by then. */
function tapPush(request: object = onAndroid) {
  const tap = { notification: { request: { identifier: '1', ...request } } };
  mockPhone.kept = tap;
  return { tell: () => mockPhone.listeners.forEach((listener) => listener(tap)) };
}

it.each([
  ['Android', onAndroid],
  ['iOS', onPhone],
])(
  "reports only the sender's own data from the push that has started the app on %s",
  (_, request) => {
    tapPush(request);
    const listener = jest.fn();
    onPushTap(listener)();
    expect(listener).toHaveBeenCalledWith({ data: { tab: 'gym' }, isLaunch: true });
  },
);

it('reports each tap once, even if the phone tells of it late or the app is mounted again', () => {
  const listener = jest.fn();
  const launch = tapPush();
  const stop = onPushTap(listener);
  launch.tell();
  expect(listener).toHaveBeenCalledTimes(1);

  // A reminder may come again under the same id.
  tapPush().tell();
  expect(listener).toHaveBeenCalledTimes(2);

  stop();
  onPushTap(listener);
  expect(listener).toHaveBeenCalledTimes(2);
});
