/*
 * Runs the account sagas in a real store over a fake transport, so an asked action passes through
 * saga, endpoint and reducer before a test reads the `user` slice. `replies` decides what the fake
 * server answers. The store and `GlobalVariable` outlive a single test, so `beforeEach` resets
 * them along with the replies.
 */
import { newYear } from '#/features/account/new-year/feature';
import { GlobalVariable } from '#/services/global-variable';
import { transmit, type Transmission } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import * as actions from './actions';
import { userReducer } from './slice';
import { userSaga } from './worker';

jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: { read: async () => null, write: async () => {} },
}));
jest.mock('#/platform/push/push-topics', () => ({}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
// The fake transport parses its address with `new URL`, which throws on a relative one, so
// `API_URL` needs a host here.
jest.mock('#/constants/settings', () => {
  const { settings } = jest.requireActual('#/constants/settings');
  return { settings: { ...settings, API_URL: 'https://api.test' } };
});

/** What each path answers; its body's status where it refuses. */
let replies: Record<string, { status?: number; data?: unknown }>;

beforeAll(() => startStore([{ slices: { user: userReducer }, worker: userSaga }, newYear]));

beforeEach(() => {
  replies = {};
  jest.mocked(transmit).mockReset();
  jest.mocked(transmit).mockImplementation(async ({ url }: Transmission) => {
    const { pathname } = new URL(url);
    // Paths are matched by their ending, and the first match in insertion order wins. A path
    // without an entry leaves `reply` undefined, and spreading that adds nothing, so the request
    // succeeds with no data. An entry of `{ status: 100 }` replaces the body's 200 while the HTTP
    // status stays 200.
    const [, reply] = Object.entries(replies).find(([end]) => pathname.endsWith(end)) ?? [];
    return { status: 200, data: { status: 200, ...reply }, headers: {} };
  });
  store.dispatch({ type: 'LOG_OUT' });
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1', userId: null });
});

const user = () => store.getState().user;
/**
 * `setImmediate` fires after the queued promise callbacks, so sagas started by a plain dispatch
 * have had their mocked replies by then.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));

describe('the profile screen', () => {
  const statistic = { statistics: [{ type: 'vocab' }] };

  it('gets the profile and the numbers together', async () => {
    replies = { '/user': { data: { id: 7, username: 'An' } }, '/statistic': { data: statistic } };
    await expect(ask(actions.getProfileScreenData, {})).resolves.toBeUndefined();
    expect(user()).toMatchObject({ profile: { username: 'An' }, statistic });
    expect(GlobalVariable.userId).toBe(7);
  });

  it.each([
    ['the profile', '/user'],
    ['the numbers', '/statistic'],
  ])('keeps neither when %s are refused', async (_, path) => {
    replies = { '/user': { data: { id: 7 } }, '/statistic': { data: statistic } };
    // Spoils one of two good replies. The other request still succeeds, which is the case where
    // half of the data could slip into the store.
    replies[path] = { status: 100 };
    await expect(ask(actions.getProfileScreenData, {})).rejects.toMatchObject({
      url: expect.stringMatching(/^\/usersv\/api\/v1\/user\?/),
    });
    expect(user()).toMatchObject({ profile: { name: null }, statistic: {} });
    expect(GlobalVariable.userId).toBeNull();
  });
});

it('offers the review of the year for as long as the numbers bring one', async () => {
  const year_end_review_block = { is_show_popup: true };
  replies = { '/statistic': { data: { year_end_review_block } } };
  store.dispatch(actions.getStatistic({}));
  await settle();
  expect(store.getState().newYear2024.isShowModalNewYear).toEqual(year_end_review_block);
  replies = { '/statistic': { data: {} } };
  store.dispatch(actions.getStatistic({}));
  await settle();
  expect(store.getState().newYear2024.isShowModalNewYear).toBeNull();
});

it('asks for the profile again after a change, and sends nothing for a guest', async () => {
  replies = { '/user': { data: { username: 'Lan' } } };
  await ask(actions.updateProfileUser, { username: 'Lan' });
  // The new profile comes from a second request, which `ask` does not wait for.
  await settle();
  expect(user().profile.username).toBe('Lan');

  GlobalVariable.accessToken = undefined;
  jest.mocked(transmit).mockClear();
  await expect(ask(actions.updateProfileUser, { username: 'Vy' })).rejects.toEqual({});
  expect(transmit).not.toHaveBeenCalled();
});

it('lays no word about a guest over the learner who has signed in meanwhile', async () => {
  GlobalVariable.accessToken = undefined;
  replies = { '/personal': { data: { username: 'Bạn' } } };
  // Both requests start without a token, and it changes before their replies arrive. Without the
  // guard in the worker, `getInfo` would set `name` to "Bạn" and `initState` would set `username`
  // to it.
  const asked = [ask(actions.getInfo, {}), ask(actions.initState, { os: 'ios', version: '1' })];
  GlobalVariable.accessToken = 'new';
  store.dispatch(actions.responseInfoUser({ username: 'An', name: 'An' }));
  await Promise.allSettled(asked);
  expect(user().profile).toMatchObject({ username: 'An', name: 'An' });
});
