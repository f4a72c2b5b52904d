/*
 * Checks when `handOverPushToken` sends the push token, and which note it leaves in storage for
 * the next start. The transport and the token reader are mocked, while the store and the storage
 * functions are used as they are. Each test first calls `saveToStorage` with only the key, then
 * compares the note and the requests sent.
 */
import { userReducer } from '#/features/account/accounts/store/slice';
import { readPushToken } from '#/platform/push/push-token';
import { getStorage, saveToStorage } from '#/platform/storage';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { startStore } from '#/store/store';

import { handOverPushToken } from './push-token';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/platform/push/push-token', () => ({ readPushToken: jest.fn() }));
jest.mock('#/platform/push/push-topics', () => ({}));

const KEY = 'hasFcmToken';

beforeAll(() => startStore([{ slices: { user: userReducer } }]));
beforeEach(() => {
  jest.mocked(transmit).mockReset();
  jest.mocked(readPushToken).mockResolvedValue('push-1');
  GlobalVariable.accessToken = 'tok';
});

it('sends the token to the server at every other start', async () => {
  await saveToStorage(KEY);
  // The first start finds no "yes", sends the token and notes "yes". The second finds "yes", skips
  // the request and notes "no", so the third sends again: two requests in three starts. The inner
  // quotes are there because the note is stored as JSON.
  for (const note of ['"yes"', '"no"', '"yes"']) {
    serve();
    await handOverPushToken();
    expect(await getStorage(KEY)).toBe(note);
  }
  expect(sent()).toHaveLength(2);
  expect(lastSent()).toMatchObject({
    what: expect.stringMatching(/^POST .*device_token$/),
    body: { device_token: 'push-1' },
  });
});

it("tries again at the next start if the server didn't get the token", async () => {
  await saveToStorage(KEY);
  // The failed request makes `handOver` return false instead of throwing, so "no" is stored.
  serveFailure();
  await handOverPushToken();
  expect(await getStorage(KEY)).toBe('"no"');
});

it.each([
  ['a guest', undefined, 'push-1'],
  ['a device without a token', 'tok', undefined],
])('sends no token for %s', async (_, accessToken, token) => {
  GlobalVariable.accessToken = accessToken;
  jest.mocked(readPushToken).mockResolvedValue(token);
  await saveToStorage(KEY);
  await handOverPushToken();
  expect(sent()).toEqual([]);
  expect(await getStorage(KEY)).toBe('"no"');
});
