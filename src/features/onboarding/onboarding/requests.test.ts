/*
 * Runs the onboarding requests through a started store, with the transport and the sealed storage
 * mocked. `serve` sets the reply, `ask` turns a request into a promise, and `lastSent` gives what
 * went out. The tests share one store and one storage, so what a test saves is still there for
 * those after it.
 */
import { STORAGE } from '#/constants/interface';
import { HOME_ENTRY_TYPE } from '#/constants/server-codes';
import { retention } from '#/features/course/retention/feature';
import { appVersion } from '#/platform/device';
import { saveToStorage } from '#/platform/storage';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, serve } from '#/services/http/fake-server';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import { onboarding } from './feature';
import { requestHomeEntryScreen } from './home-entry';
import { getDataOnboarding, sendOnboardingAnswer } from './legacy/requests';
import { postOnboarding } from './requests';

// Jest lifts these mocks above the imports, so the modules under test load the mocked versions
// from the start.
jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: { read: async () => null, write: async () => {} },
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([onboarding, retention]));

// A test below clears the access token, so both values are set again before each test.
beforeEach(() => {
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});

// Each row holds a name, the server's reply, the screens expected and the bottle expected. With no
// body or a null list, the endpoint falls back to an empty list, so no bottle is found and null is
// stored.
it.each([
  ['no body', undefined, [], null],
  ['no list', { screens: null }, [], null],
  [
    'a bottle behind another entry',
    {
      screens: [
        { screen_type: HOME_ENTRY_TYPE.RETENTION_WELCOME_BACK },
        { screen_type: HOME_ENTRY_TYPE.RETENTION_SUMMARY_BOTTLE, data: { minutes: 5 } },
      ],
    },
    expect.any(Array),
    { minutes: 5 },
  ],
])('takes a home entry with %s', async (_, data, screens, bottle) => {
  serve(data);
  await expect(ask(requestHomeEntryScreen, {})).resolves.toEqual({ screens });
  // The worker saves the whole entry, but the store is expected to keep just the entry's `data`,
  // here { minutes: 5 }.
  expect(store.getState().retention.retentionSummaryBottle).toEqual(bottle);
});

it('keeps the onboarding questions and sends the answers with the device and its install', async () => {
  const questions = [{ question: 'Bạn tên là gì?', data: [] }];
  serve(questions);
  // The callback brings no questions. They are put in the store before it is called, so the next
  // line can read them there.
  await new Promise<void>((onSuccess) => store.dispatch(getDataOnboarding({ onSuccess })));
  expect(store.getState().onboarding.dataOnboarding).toEqual(questions);

  // Stored before the answers are sent, because the worker gathers the install facts while it
  // handles the request. The `adid` is expected in the body as `adjust_id`.
  await saveToStorage(STORAGE.adjust, '{"adid":"a1"}');
  serve({ title: 'Lộ trình' });
  const answers = { device_id: 'd1', onboarding_answers: [] };
  await expect(ask(sendOnboardingAnswer, answers)).resolves.toEqual({ title: 'Lộ trình' });
  const { what, body } = lastSent();
  expect(what).toBe('POST /kivo/api/v1/onboarding/stage');
  expect(body).toMatchObject({
    api_version: 'v3',
    ...answers,
    version: appVersion,
    adjust_id: 'a1',
  });
  // The stored record names no network, so the field must be left out altogether.
  expect(body).not.toHaveProperty('adjust_network');
});

it('sends onboarding answers with the device, though the attribution record is damaged', async () => {
  GlobalVariable.accessToken = undefined;
  // Cut off after the colon, so it can't be parsed as JSON. The answers must go out all the same.
  await saveToStorage(STORAGE.adjust, '{"network":');
  serve({ title: 'Lộ trình' });
  await expect(ask(postOnboarding, { onboarding_answers: [] })).resolves.toEqual({
    title: 'Lộ trình',
  });
  const { what, body } = lastSent();
  expect(what).toBe('POST /kivo/api/v2/kivo-open/onboarding');
  // Checks just the names of the fields, and lets the body hold others too.
  expect(Object.keys(body)).toEqual(
    expect.arrayContaining(['onboarding_answers', 'version', 'os', 'device_id']),
  );
  expect(body).not.toHaveProperty('app_device_id');
});
