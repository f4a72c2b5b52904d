import { saveToken } from '#/features/account/accounts/store/actions';
import { GlobalVariable } from '#/services/global-variable';
import { transmit, type Transmission } from '#/services/http/transport';
import { monitoring } from '#/services/monitoring';
import { startStore, store } from '#/store/store';

import { features } from '../mounted';
import { startUp } from './start-up';

jest.mock('#/platform/push/push-topics', () => ({}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([...features]));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['the profile request', 0],
  ['the third profile request, if the first ones fail', 2],
])('learns from %s who has signed in, if the device has no id of them', async (_, failures) => {
  let left = failures;
  jest.mocked(transmit).mockImplementation(async ({ url }: Transmission) => {
    const isProfile = /\/usersv\/api\/v1\/user\?/.test(url);
    const status = isProfile && left-- > 0 ? 503 : 200;
    return { status, data: { status, data: isProfile ? { id: 9 } : {} }, headers: {} };
  });
  const setUser = jest.spyOn(monitoring, 'setUser').mockClear();
  store.dispatch({ type: 'LOG_OUT' });
  store.dispatch(saveToken('tok'));
  void startUp();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(GlobalVariable.userId).toBe(9);
  expect(setUser).toHaveBeenCalledWith(expect.objectContaining({ id: 9 }));
});
