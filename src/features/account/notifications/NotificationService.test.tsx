import { configureStore } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { onPushArrival, onPushTap, type PushData } from '#/platform/push/pushes';
import { GlobalVariable } from '#/services/global-variable';
import { openLearnHome } from '#/services/navigation';

import { NotificationService } from './NotificationService';
import { handOverPushToken } from './push-token';
import { notiReducer } from './store/slice';

jest.mock('#/platform/push/pushes', () => ({
  onPushTap: jest.fn(() => () => {}),
  onPushArrival: jest.fn(() => () => {}),
}));
jest.mock('#/platform/push/local-notifications', () => ({
  openNotificationChannel: async () => {},
}));
jest.mock('#/platform/push/push-topics', () => ({}));
jest.mock('./push-token', () => ({ handOverPushToken: jest.fn(async () => {}) }));

const data = { router_button_discovery: 'hoc_tu', aps: { badge: 1 } };
const STRANGE: PushData = JSON.parse('{"__proto__":"x","aps":{"badge":1},"router_button_tab":7}');

function start() {
  const store = configureStore({ reducer: { noti: notiReducer } });
  render(
    <Provider store={store}>
      <NotificationService />
    </Provider>,
  );
  return {
    parked: () => store.getState().noti.notiData,
    tap: jest.mocked(onPushTap).mock.lastCall![0],
    arrive: jest.mocked(onPushArrival).mock.lastCall![0],
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  GlobalVariable.router_button_discovery = null;
});
afterEach(() => jest.useRealTimers());

it.each([
  ['at once', false, 0],
  ['a second after it has started the app', true, 1000],
])('stores the data of a tapped push %s', (_, isLaunch, wait) => {
  const { parked, tap } = start();
  tap({ data, isLaunch });
  expect(GlobalVariable.router_button_discovery).toBe('hoc_tu');

  if (wait) {
    jest.advanceTimersByTime(wait - 1);
    expect(parked()).toBeNull();
    jest.advanceTimersByTime(1);
  }
  expect(parked()).toEqual({ data: { router_button_discovery: 'hoc_tu' } });
});

it('ignores a tapped push that has no data for the app', () => {
  const { parked, tap } = start();
  tap({ data: { aps: {} }, isLaunch: false });
  expect(parked()).toBeNull();
});

it('notes what an arriving push is about, but opens nothing', () => {
  const { parked, arrive } = start();
  arrive(data);
  arrive(STRANGE);
  expect(GlobalVariable.router_button_discovery).toBe('hoc_tu');
  expect(parked()).toBeNull();
});

it('sends the push token once it is known who is learning', () => {
  start();
  expect(handOverPushToken).not.toHaveBeenCalled();
  act(openLearnHome);
  expect(handOverPushToken).toHaveBeenCalledTimes(1);
});
