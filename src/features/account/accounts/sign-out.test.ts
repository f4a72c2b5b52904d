/*
 * Checks that a sign-out reaches the start screen once and drops the token, whatever the server
 * does. The transport and navigation are mocked and the clock is fake, so each case sets an
 * answer, starts the sign-out and moves time forward.
 */
import { GlobalVariable } from '#/services/global-variable';
import { setForcedSignOut } from '#/services/http/client';
import { serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { setRoot } from '#/services/navigation';
import { handleLogout } from '#/services/session';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { signOut } from './sign-out';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/navigation');
jest.mock('#/platform/push/push-topics', () => ({}));

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(setRoot).mockClear();
  GlobalVariable.accessToken = 'tok';
});
afterEach(() => jest.useRealTimers());

it.each<[string, () => void, number]>([
  ['agrees', serve, 0],
  ['refuses', serveFailure, 0],
  ['has already ended the session', () => serveFailure(449), 0],
  ["doesn't reply", () => jest.mocked(transmit).mockReturnValueOnce(new Promise(() => {})), 5000],
])('leads to the start screen exactly once if the server %s', async (_, answer, wait) => {
  // A reply that ends the session can itself force a sign-out, which must not add a second start
  // screen.
  setForcedSignOut(() => void handleLogout());
  answer();
  void signOut();
  if (wait) {
    // At 4999 ms the sign-out must still be waiting for the reply.
    await jest.advanceTimersByTimeAsync(wait - 1);
    expect(setRoot).not.toHaveBeenCalled();
  }
  // The extra minute gives a late second call time to show up.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(setRoot).toHaveBeenCalledTimes(1);
  expect(GlobalVariable.accessToken).toBeUndefined();
});
