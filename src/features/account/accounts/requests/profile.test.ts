/*
 * Runs the profile requests against the real store and HTTP client, with the transport below them
 * replaced. A test fills `replies`, asks for a request, and then checks the `user` slice,
 * `GlobalVariable` and what was sent. Two orders of events get special attention: a profile that
 * arrives after an avatar upload, and a guest's info that arrives after a sign-in. In both, the
 * older reply must not overwrite newer data.
 */
import { GlobalVariable } from '#/services/global-variable';
import { lastSent } from '#/services/http/fake-server';
import { beginSession } from '#/services/http/session';
import { transmit, type Transmission } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import { responseInfoUser } from '../store/actions';
import { userReducer } from '../store/slice';
import {
  getInfo,
  getProfileScreenData,
  getProfileUser,
  initState,
  updateProfileUser,
  uploadAvatar,
} from './profile';

jest.mock('#/platform/push/push-topics', () => ({}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

/** The bodies of the replies, by the end of the request's path. Only refusals need a `status`. */
let replies: Record<string, { status?: number; data?: unknown }>;

beforeAll(() => startStore([{ slices: { user: userReducer } }]));

beforeEach(() => {
  replies = {};
  jest.mocked(transmit).mockReset();
  // Takes the first entry whose key ends the request's path, so `/user` answers
  // `/usersv/api/v1/user`. Without a match, the reply is a bare success with no `data`. A `status`
  // in the entry overrides only the one in the body; the HTTP status stays 200.
  jest.mocked(transmit).mockImplementation(async ({ url }: Transmission) => {
    const { pathname } = new URL(url);
    const [, reply] = Object.entries(replies).find(([end]) => pathname.endsWith(end)) ?? [];
    return { status: 200, data: { status: 200, ...reply }, headers: {} };
  });
  store.dispatch({ type: 'LOG_OUT' });
  // Tests start signed in, and those about a guest remove the token themselves.
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1', userId: null });
});

const user = () => store.getState().user;
/**
 * Waits for one real turn of the event loop, so that replies which are already resolved can be
 * handled.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));

describe("the profile request at the app's start", () => {
  it("updates the stored profile, and notes the learner's tier", async () => {
    replies = { '/user': { data: { id: 7, username: 'an', app_user_tier: 'PRO' } } };
    await ask(initState, undefined);
    expect(lastSent().what).toBe('GET /usersv/api/v1/user');
    expect(user().profile).toMatchObject({ id: 7, username: 'an', name: null });
    expect(GlobalVariable.app_user_tier).toBe('PRO');
  });

  it("gets a guest's info if there is no token", async () => {
    GlobalVariable.accessToken = undefined;
    replies = { '/personal': { data: { username: 'Bạn' } } };
    await ask(initState, undefined);
    expect(lastSent()).toMatchObject({
      what: 'GET /kivo/api/v1/kivo-open/learnfeed/personal',
      query: { device_id: 'd1', is_enable_notification: 'false' },
    });
    expect(GlobalVariable.app_user_tier).toBeUndefined();
  });
});

describe('the request of the Profile tab', () => {
  const statistic = { statistics: [{ type: 'vocab' }] };

  it('gets the profile and the statistics together', async () => {
    replies = { '/user': { data: { id: 7, username: 'An' } }, '/statistic': { data: statistic } };
    await expect(ask(getProfileScreenData, {})).resolves.toBeUndefined();
    expect(user()).toMatchObject({ profile: { username: 'An' }, statistic });
    expect(GlobalVariable.userId).toBe(7);
  });

  it.each([
    ['the profile', '/user'],
    ['the statistics', '/statistic'],
  ])(
    'stores neither the profile nor the statistics if the request for %s is refused',
    async (_, path) => {
      replies = { '/user': { data: { id: 7 } }, '/statistic': { data: statistic } };
      replies[path] = { status: 100 };
      // `fetchBoth` throws the profile's reply whichever of the two was refused, so the failure
      // names the profile's URL in both rows.
      await expect(ask(getProfileScreenData, {})).rejects.toMatchObject({
        url: expect.stringMatching(/^\/usersv\/api\/v1\/user\?/),
      });
      expect(user()).toMatchObject({ profile: { name: null }, statistic: {} });
      expect(GlobalVariable.userId).toBeNull();
    },
  );
});

it('applies a change to the stored profile at once, and sends no change for a guest', async () => {
  replies = { '/user': { data: { username: 'Lan' } } };
  // The leading space tells the two stages apart: the store first holds the text as typed, and
  // then `Lan` from the profile that is requested afterwards.
  await ask(updateProfileUser, { username: ' Lan', email: 'l@n' });
  expect(user().profile).toMatchObject({ username: ' Lan', email: 'l@n' });
  await settle();
  expect(user().profile.username).toBe('Lan');

  GlobalVariable.accessToken = undefined;
  jest.mocked(transmit).mockClear();
  await expect(ask(updateProfileUser, { username: 'Vy' })).rejects.toEqual({});
  expect(transmit).not.toHaveBeenCalled();
});

it.each([
  ["at the app's start", initState, undefined],
  ['after a sign-in', getProfileUser, {}],
  ['by the Profile tab', getProfileScreenData, {}],
])(
  'keeps a new avatar if the profile requested %s arrives only after the upload',
  async (_, read, data) => {
    let answerLate = () => {};
    const old = { status: 200, data: { status: 200, data: { avatar: 'old.png' } }, headers: {} };
    // Only the first request gets this pending reply; `answerLate` delivers it once the upload is
    // over.
    jest
      .mocked(transmit)
      .mockReturnValueOnce(new Promise((resolve) => (answerLate = () => resolve(old))));
    const asked = ask(read as typeof initState, data as undefined);
    // The profile request must reach the transport before the upload starts, or the upload would
    // take the held reply.
    await settle();
    replies = { '/avatar': { data: 'new.png' }, '/user': { data: { avatar: 'new.png' } } };
    await ask(uploadAvatar, new FormData());
    answerLate();
    await asked;
    expect(user().profile.avatar).toBe('new.png');
  },
);

it("doesn't apply a guest's profile to the learner who has signed in meanwhile", async () => {
  GlobalVariable.accessToken = undefined;
  replies = { '/personal': { data: { username: 'Bạn' } } };
  // Both requests start as a guest's; the token, the session and the profile then change before
  // either reply is handled.
  const asked = [ask(getInfo, {}), ask(initState, undefined)];
  GlobalVariable.accessToken = 'new';
  beginSession();
  store.dispatch(responseInfoUser({ username: 'An', name: 'An' }));
  // Either request may reject once its session is over, which doesn't matter here.
  await Promise.allSettled(asked);
  expect(user().profile).toMatchObject({ username: 'An', name: 'An' });
});
