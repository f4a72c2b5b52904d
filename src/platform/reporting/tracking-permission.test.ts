import {
  getTrackingPermissionsAsync,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { AppState, type AppStateStatus } from 'react-native';

import { isAsked } from '../input/system-question';
import { watchTrackingPermission } from './tracking-permission';

jest.mock('expo-tracking-transparency');

it.each([
  ['at once if the app is in front', 'active', 'undetermined', [true, true]],
  ['as soon as the app comes to the front', 'inactive', 'undetermined', [false, true]],
  ["only if the learner hasn't answered it yet", 'active', 'denied', [false, false]],
])('shows the question about tracking %s', async (_, atStart, status, asked) => {
  jest.mocked(getTrackingPermissionsAsync).mockResolvedValue({ status } as never);
  let answer = () => {};
  jest
    .mocked(requestTrackingPermissionsAsync)
    .mockImplementation(() => new Promise((resolve) => (answer = () => resolve({} as never))));
  const listen = jest.spyOn(AppState, 'addEventListener');
  AppState.currentState = atStart as AppStateStatus;

  const settle = () => new Promise(setImmediate);
  watchTrackingPermission();
  await settle();
  const seen = [isAsked()];
  if (atStart !== 'active') (listen.mock.lastCall![1] as (state: string) => void)('active');
  await settle();
  expect([...seen, isAsked()]).toEqual(asked);
  answer();
  await settle();
  expect(isAsked()).toBe(false);
});
