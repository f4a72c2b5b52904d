import * as Updates from 'expo-updates';
import { AppState, type AppStateStatus } from 'react-native';

import { noteTap, watchForUpdates } from './updates';

jest.mock('expo-updates', () => ({
  isEnabled: true,
  checkForUpdateAsync: jest.fn(async () => ({ isAvailable: true })),
  fetchUpdateAsync: jest.fn(async () => ({ isNew: true })),
  reloadAsync: jest.fn(async () => {}),
}));

const MINUTE = 60_000;

it('restarts with newer scripts after a long absence, unless the learner has tapped a push', async () => {
  jest.useFakeTimers();
  Object.assign(globalThis, { __DEV__: false });
  let change: (state: AppStateStatus) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener as typeof change;
    return { remove: () => {} } as never;
  });
  const leaveFor = async (time: number, comeBack = () => {}) => {
    change('background');
    await jest.advanceTimersByTimeAsync(time);
    change('active');
    await jest.advanceTimersByTimeAsync(500);
    comeBack();
    await jest.advanceTimersByTimeAsync(MINUTE);
  };

  watchForUpdates();
  await jest.advanceTimersByTimeAsync(0);
  expect(Updates.fetchUpdateAsync).toHaveBeenCalledTimes(1);
  await leaveFor(MINUTE);
  expect(Updates.reloadAsync).not.toHaveBeenCalled();
  await leaveFor(10 * MINUTE, noteTap);
  expect(Updates.reloadAsync).not.toHaveBeenCalled();
  await leaveFor(10 * MINUTE);
  expect(Updates.reloadAsync).toHaveBeenCalledTimes(1);

  Object.assign(globalThis, { __DEV__: true });
  jest.useRealTimers();
});
