import { configureStore } from '@reduxjs/toolkit';
import { render } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { onPushTap } from '#/platform/push/push-taps';
import { GlobalVariable } from '#/services/global-variable';

import { NotificationService } from './NotificationService';
import { notiReducer } from './store/slice';

jest.mock('#/platform/push/push-taps', () => ({ onPushTap: jest.fn(() => () => {}) }));
jest.mock('#/platform/push/push-token', () => ({ readPushToken: async () => undefined }));
jest.mock('#/platform/push/push-topics', () => ({}));

const data = { router_button_discovery: 'hoc_tu', aps: { badge: 1 } };

it.each([
  ['at once', false, 0],
  ['once the app that it started has come up', true, 1000],
])('keeps the texts of a tapped push %s', (_, isLaunch, wait) => {
  jest.useFakeTimers();
  const store = configureStore({ reducer: { noti: notiReducer } });
  render(
    <Provider store={store}>
      <NotificationService />
    </Provider>,
  );
  jest.mocked(onPushTap).mock.lastCall![0]({ data, isLaunch });
  expect(GlobalVariable.router_button_discovery).toBe('hoc_tu');

  if (wait) {
    jest.advanceTimersByTime(wait - 1);
    expect(store.getState().noti.notiData).toBeNull();
    jest.advanceTimersByTime(1);
  }
  expect(store.getState().noti.notiData).toEqual({ data: { router_button_discovery: 'hoc_tu' } });
  jest.useRealTimers();
});
