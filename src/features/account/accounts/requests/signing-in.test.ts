/*
 * Signs learners in by the three requests that yield a token, and checks what happens to the
 * store, `GlobalVariable`, unsaved progress and the follow-up requests. No request is answered by
 * itself: each waits in `sent` until the test calls its `answer`, so a test decides the order of
 * replies, including late ones. The timers are fake and move only when a test advances them, which
 * makes the pauses before retries exact. The table `ways` lets one test body cover all three
 * requests, although their paths and reply shapes differ.
 */
import NetInfo from '@react-native-community/netinfo';
import type { UnknownAction } from '@reduxjs/toolkit';

import { hadWindowWithin } from '#/components/windows/window-stack';
import { newYear } from '#/features/account/new-year/feature';
import { updateLevelInfo } from '#/features/account/way-in/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { clubEnv } from '#/services/club-env';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { transmit, type Transmission } from '#/services/http/transport';
import { handleLogout } from '#/services/session';
import { progressRequest } from '#/store/saves/save-progress';
import { sendUnsent } from '#/store/saves/sending';
import { hasUnsent } from '#/store/saves/unsent';
import { startStore, store } from '#/store/store';

import { responseInfoUser } from '../store/actions';
import { userReducer } from '../store/slice';
import { changePasswordWithOTP, login, register } from './signing-in';

jest.mock('#/platform/push/push-topics', () => ({}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/constants/settings', () => {
  const { settings } = jest.requireActual('#/constants/settings');
  return { settings: { ...settings, API_URL: 'https://api.test' } };
});
jest.mock('#/services/navigation', () => ({ setRoot: jest.fn(), getCurrentRoute: () => 'HOME' }));

/**
 * A request held by the fake transport. `answer` resolves it and then lets the code that waits for
 * it run.
 */
interface Sent {
  what: string;
  body: Record<string, unknown>;
  answer: (body: object, httpStatus?: number) => Promise<void>;
}

let sent: Sent[];
const settle = () => jest.advanceTimersByTimeAsync(0);
/**
 * The newest request counts, because a retry adds another entry with the same name. If nothing
 * with that name was sent, the test fails with a TypeError at `answer`.
 */
const last = (what: string) => sent.findLast((request) => request.what === what)!;
const asked = () => sent.map(({ what }) => what);

beforeAll(() => startStore([{ slices: { user: userReducer } }, learnFeed, newYear]));

beforeEach(async () => {
  jest.useFakeTimers();
  sent = [];
  jest.mocked(transmit).mockImplementation(
    ({ method, url, body }: Transmission) =>
      new Promise((resolve) => {
        // Drops the origin and the query, so that the tests compare only method and path.
        sent.push({
          what: `${method} ${url.replace(/^https?:\/\/[^/]+|\?.*/g, '')}`,
          body: typeof body === 'string' ? JSON.parse(body) : {},
          answer: (data, status = 200) => {
            // Any HTTP status but 200 counts as a server error here, even the 401 of the wrong
            // password.
            const problem = status === 200 ? undefined : 'SERVER_ERROR';
            resolve({ status, data, headers: {}, problem });
            return settle();
          },
        });
      }),
  );
  // Ends the session that the previous test left, so that its token can't decide the next one.
  await handleLogout();
  Object.assign(GlobalVariable, { deviceId: 'd1', fcmToken: null });
});
afterEach(() => jest.useRealTimers());

const device = { version: '1', os: 'ios-18', device_name: 'An' };
const account = { phone: '0912345678', password: 'secret' };

const callbacks = () => ({ onSuccess: jest.fn(), onFail: jest.fn(), onReplaced: jest.fn() });
type Callbacks = ReturnType<typeof callbacks>;

/** Dispatches a request, and waits until it is sent. A guest's unsaved results are sent first. */
function begin(action: UnknownAction) {
  store.dispatch(action);
  return settle();
}

/**
 * `reply` builds the `data` of a success. The token sits in a different place each time: under
 * `Authorization`, under `token`, or as the bare `data`.
 */
const ways = {
  'a sign-in': {
    path: 'POST /auth',
    start: (told: Callbacks) => begin(login({ data: { ...account, ...device }, ...told })),
    reply: (token?: string) => ({ Authorization: token }),
  },
  'a sign-up': {
    path: 'POST /usersv/api/v1/user',
    start: (told: Callbacks) =>
      begin(register({ data: { ...account, ...device, app_name: 'lumora' }, ...told })),
    reply: (token?: string) => ({ token, description: 'Chào' }),
  },
  'a new password': {
    path: 'PUT /usersv/api/v1/user/update-password-with-otp',
    start: (told: Callbacks) =>
      begin(
        changePasswordWithOTP({
          data: { phone: account.phone, type: 'phone', pass: account.password },
          ...told,
        }),
      ),
    reply: (token?: string) => token,
  },
} as const;
type Way = keyof typeof ways;
const allWays = Object.keys(ways) as Way[];

const PROFILE = 'GET /usersv/api/v1/user';
const PUSH = 'POST /usersv/api/v1/user/device_token';

// The last column lists what follows the token's request. A sign-in registers the push token only
// if there is one, a sign-up sends it even as null, and a new password doesn't send even an
// existing one.
it.each([
  ['a sign-in', null, [PROFILE]],
  ['a sign-in', 'push', [PROFILE, PUSH]],
  ['a sign-up', null, [PROFILE, PUSH]],
  ['a new password', 'push', [PROFILE]],
] as const)(
  'stores the token of %s before `onSuccess` runs (push token: %s)',
  async (way, fcmToken, next) => {
    const { path, start, reply } = ways[way];
    GlobalVariable.fcmToken = fcmToken;
    store.dispatch(updateLevelInfo({ communicate_onboard_ab_type: 'B' }));
    const told = callbacks();
    // These checks run inside the callback, because afterwards they couldn't show that the values
    // were in place before it was called. The stage was given B, so A shows a reset.
    told.onSuccess.mockImplementation(() => {
      expect(GlobalVariable.accessToken).toBe('new');
      expect(clubEnv.globalVariant?.accessToken).toBe('new');
      expect(store.getState().user.access_token).toBe('new');
      expect(store.getState().stage.communicate_onboard_ab_type).toBe('A');
    });
    await start(told);
    await last(path).answer({ status: 200, data: reply('new') });

    expect(told.onSuccess).toHaveBeenCalledWith(reply('new'));
    expect(told.onFail).not.toHaveBeenCalled();
    expect(asked()).toEqual([path, ...next]);
    if (next.some((what) => what === PUSH)) expect(last(PUSH).body.device_token).toBe(fcmToken);
    await last(PROFILE).answer({
      status: 200,
      data: { id: 9, username: 'An', app_user_tier: 'PRO' },
    });
    expect(store.getState().user.profile).toMatchObject({ id: 9, username: 'An' });
    expect(GlobalVariable).toMatchObject({ userId: 9, app_user_tier: 'PRO' });
  },
);

// Only a new account takes over what the guest has done. For the other two ways, the progress
// stays unsent while the learner is signed in.
it.each([
  ['a sign-up', true],
  ['a sign-in', false],
  ['a new password', false],
] as const)("sends a guest's unsaved progress after %s: %s", async (way, isTaken) => {
  // Reports a connection at once, so that sending isn't held back as offline.
  jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
    listener({ isConnected: true } as never);
    return () => {};
  });
  const SAVE = 'POST /step';
  const save = progressRequest('SAVE_STEP', () => api.authPostLearn('/step'));
  const { path, start, reply } = ways[way];
  await begin(save({}));
  await last(SAVE).answer({}, 503);
  await jest.advanceTimersByTimeAsync(1000);
  await last(SAVE).answer({}, 503);
  await start(callbacks());
  // The guest's progress is tried again before the sign-in goes out, and has to fail once more to
  // be still unsaved when the token arrives.
  await last(SAVE).answer({}, 503);
  // Marks the attempts so far, so that only a `SAVE` after the token counts below.
  const tries = sent.length;
  await last(path).answer({ status: 200, data: reply(way) });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(asked().slice(tries).includes(SAVE)).toBe(isTaken);

  // Back as a guest, the progress can be sent after all. `sendUnsent` isn't awaited, because its
  // request is answered only below.
  if (!isTaken) {
    await handleLogout();
    void sendUnsent();
  }
  await last(SAVE).answer({ status: 200 });
  expect(hasUnsent()).toBe(false);
});

// The old name stays until the new profile arrives, while the ID, username and tier go at once, so
// that they aren't taken for the new learner's.
it('asks who has signed in until the server replies, and clears the old ID, username and tier first', async () => {
  store.dispatch(responseInfoUser({ id: 3, username: 'Lan', name: 'Lan' }));
  Object.assign(GlobalVariable, { userId: 3, app_user_tier: 'PRO' });
  await ways['a sign-in'].start(callbacks());
  await last('POST /auth').answer({ status: 200, data: { Authorization: 'new' } });
  expect(store.getState().user.profile).toMatchObject({ id: undefined, name: 'Lan' });
  expect(store.getState().user.profile.username).toBeUndefined();
  expect(GlobalVariable).toMatchObject({ userId: undefined, app_user_tier: undefined });

  // The pauses are one second and then two. After the third attempt succeeds, a whole minute
  // brings no further request.
  await last(PROFILE).answer({}, 503);
  await jest.advanceTimersByTimeAsync(1000);
  await last(PROFILE).answer({}, 503);
  await jest.advanceTimersByTimeAsync(2000);
  await last(PROFILE).answer({ status: 200, data: { id: 9 } });
  await jest.advanceTimersByTimeAsync(60_000);
  expect(asked()).toEqual(['POST /auth', PROFILE, PROFILE, PROFILE]);
  expect(GlobalVariable.userId).toBe(9);
});

it('counts a sign-in as a window, so that no other window opens right after it', async () => {
  // Shows that the window counted below comes from this sign-in and not from an earlier test.
  expect(hadWindowWithin(60_000)).toBe(false);
  await ways['a sign-in'].start(callbacks());
  await last('POST /auth').answer({ status: 200, data: { Authorization: 'new' } });
  expect(hadWindowWithin(60_000)).toBe(true);
});

it.each(allWays)('treats %s without a token as a failure', async (way) => {
  const { path, start, reply } = ways[way];
  const told = callbacks();
  await start(told);
  // The body claims success but has no token. `onFail` must not get the message `SUCCESS`, and no
  // profile request may follow.
  await last(path).answer({ status: 200, message: 'SUCCESS', data: reply() });
  expect(told.onFail).toHaveBeenCalledWith(expect.not.objectContaining({ message: 'SUCCESS' }));
  expect(told.onSuccess).not.toHaveBeenCalled();
  expect(GlobalVariable.accessToken).toBeUndefined();
  expect(asked()).toEqual([path]);
});

it('retries a sign-in after a second if the server has an error, but not a sign-up or a new password', async () => {
  const told = allWays.map((way) => {
    const callbacksOfWay = callbacks();
    return [way, callbacksOfWay] as const;
  });
  for (const [way, callbacksOfWay] of told) {
    const { path, start, reply } = ways[way];
    // Emptied for each way, so that the length below counts only its own first attempt and retry.
    sent = [];
    await start(callbacksOfWay);
    await last(path).answer({ status: 500 }, 500);
    await jest.advanceTimersByTimeAsync(1000);
    expect(sent).toHaveLength(way === 'a sign-in' ? 2 : 1);
    if (way !== 'a sign-in') expect(callbacksOfWay.onFail).toHaveBeenCalledTimes(1);
    else await last(path).answer({ status: 200, data: reply('second') });
  }
  expect(told[0]![1].onSuccess).toHaveBeenCalledTimes(1);
  expect(GlobalVariable.accessToken).toBe('second');
});

it("reports a wrong password at once, with the server's reply", async () => {
  const told = callbacks();
  await ways['a sign-in'].start(told);
  await last('POST /auth').answer({ message: 'Sai' }, 401);
  expect(told.onFail).toHaveBeenCalledWith(
    expect.objectContaining({ status: 401, data: { message: 'Sai' } }),
  );
});

describe('a token that is no longer wanted', () => {
  it.each(allWays)('from %s is dropped if a newer request has been sent', async (way) => {
    // A sign-up replaces the other two; the sign-up itself is replaced by a sign-in.
    const newer = ways[way === 'a sign-up' ? 'a sign-in' : 'a sign-up'];
    const { path, start, reply } = ways[way];
    const told = callbacks();
    await start(told);
    await newer.start(callbacks());
    await last(newer.path).answer({ status: 200, data: newer.reply('newer') });
    // The older reply comes last, and must neither overwrite the token nor call `onSuccess`.
    await last(path).answer({ status: 200, data: reply('late') });
    expect(GlobalVariable.accessToken).toBe('newer');
    expect(store.getState().user.access_token).toBe('newer');
    expect(told.onReplaced).toHaveBeenCalledTimes(1);
    expect(told.onSuccess).not.toHaveBeenCalled();
  });

  it.each(allWays)('from %s is dropped after a sign-out', async (way) => {
    const { path, start, reply } = ways[way];
    const told = callbacks();
    await start(told);
    await handleLogout();
    // The reply is a success, but its session is over, so the caller gets a failure.
    await last(path).answer({ status: 200, data: reply('late') });
    expect(told.onFail).toHaveBeenCalledWith(expect.objectContaining({ problem: 'SESSION_ENDED' }));
    expect(store.getState().user.access_token).toBe('');
    expect(GlobalVariable.accessToken).toBeUndefined();
  });

  it("isn't requested again if the learner has signed out before the second attempt", async () => {
    const told = callbacks();
    await ways['a sign-in'].start(told);
    await last('POST /auth').answer({ status: 500 }, 500);
    // Signs out during the one-second pause; five seconds then pass, well beyond the time of the
    // retry.
    await handleLogout();
    await jest.advanceTimersByTimeAsync(5000);
    expect(sent).toHaveLength(1);
    expect(told.onFail).toHaveBeenCalledTimes(1);
  });
});
