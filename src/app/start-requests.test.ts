import { STORAGE } from '#/constants/interface';
import { HOME_ENTRY_TYPE } from '#/constants/server-codes';
import { accounts } from '#/features/account/accounts/feature';
import { getListTopics, initState, usingApp } from '#/features/account/accounts/store/actions';
import { getLevelAction } from '#/features/account/way-in/actions';
import { learnFeed } from '#/features/course/learn-feed/feature';
import { retention } from '#/features/course/retention/feature';
import { onboarding } from '#/features/onboarding/onboarding/feature';
import {
  getDataOnboarding,
  requestHomeEntryScreen,
  sendOnboardingAnswer,
} from '#/features/onboarding/onboarding/store/actions';
import { appVersion } from '#/platform/device';
import { getStorage, saveToStorage } from '#/platform/storage';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, serve } from '#/services/http/fake-server';
import { ARRAY_TOPIC_LEARN } from '#/services/push-topics';
import {
  getReportLearnAction,
  postOnboarding,
  readNotiCampaign,
} from '#/store/app-requests/actions';
import { appSaga } from '#/store/app-requests/worker';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: { read: async () => null, write: async () => {} },
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/platform/push/push-topics', () => ({}));

beforeAll(() => startStore([accounts, learnFeed, onboarding, retention, { worker: appSaga }]));

beforeEach(() => {
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1', userId: 7 });
});

const asGuest = () => {
  GlobalVariable.accessToken = undefined;
};

describe('the profile of the start-up', () => {
  it('is laid over what is known, and brings the tier', async () => {
    serve({ id: 7, username: 'an', app_user_tier: 'PRO' });
    await ask(initState, { os: 'ios', version: '1' });
    expect(lastSent().what).toBe('GET /usersv/api/v1/user');
    expect(store.getState().user.profile).toMatchObject({ id: 7, username: 'an', name: null });
    expect(GlobalVariable.app_user_tier).toBe('PRO');
  });

  it("is a guest's info without a token", async () => {
    asGuest();
    serve({ username: 'Bạn' });
    await ask(initState, { os: 'ios', version: '1' });
    expect(lastSent()).toMatchObject({
      what: 'GET /kivo/api/v1/kivo-open/learnfeed/personal',
      query: { device_id: 'd1', is_enable_notification: 'false' },
    });
    expect(GlobalVariable.app_user_tier).toBeUndefined();
  });
});

it('remembers the topics of study reminders, also where there are none', async () => {
  serve({ topics: ['a', 'b'] });
  await ask(getListTopics, {});
  expect(await getStorage(ARRAY_TOPIC_LEARN)).toBe('["a","b"]');
  serve();
  await ask(getListTopics, {});
  expect(await getStorage(ARRAY_TOPIC_LEARN)).toBe('[]');
});

it('lights the dot of the Learn tab when a ping tells of a nudge', async () => {
  const ping = (signal?: boolean) => {
    serve({ is_show_nudge_in_app_signal: signal });
    return new Promise<unknown>((onSuccess) =>
      store.dispatch(usingApp({ data: { screen: 'HOME_SCREEN' }, onSuccess })),
    );
  };
  await ping();
  expect(store.getState().reminder.isShowIconNoti).toBe(false);
  await ping(true);
  await ping(false);
  expect(store.getState().reminder.isShowIconNoti).toBe(true);
  expect(lastSent().body.start_time).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);
});

it('keeps the experiments that the level reply names', async () => {
  serve({ retention_ab_type: 'B', learning_energy_ab_type: 'B', course_combo_ab_type: 'B' });
  await ask(getLevelAction, {});
  expect(lastSent().query).toMatchObject({ version: 'v4' });
  const { level, ab, stage } = store.getState();
  expect(level).toMatchObject({ retention_ab_type: 'B', learning_energy_ab_type: 'A' });
  expect(ab.abTestingTuVung).toBe('B');
  expect(stage).toMatchObject({ course_combo_ab_type: 'B', is_show_popup_continue: false });
});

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
  expect(store.getState().retention.retentionSummaryBottle).toEqual(bottle);
});

it('keeps the onboarding questions and sends the answers with the device and its install', async () => {
  const questions = [{ question: 'Bạn tên là gì?', data: [] }];
  serve(questions);
  await new Promise<void>((onSuccess) => store.dispatch(getDataOnboarding({ onSuccess })));
  expect(store.getState().onboarding.dataOnboarding).toEqual(questions);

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
  expect(body).not.toHaveProperty('adjust_network');
});

describe('requests of the app itself', () => {
  it('marks a campaign as read', async () => {
    serve();
    await ask(readNotiCampaign, { id: 7 });
    expect(lastSent()).toMatchObject({
      what: 'PUT /usersv/api/v1/noti-campaign/7',
      body: { id: 7 },
    });
  });

  it('tells the device of a guest who reports a problem, and not that of a learner', async () => {
    serve([]);
    await ask(getReportLearnAction, { feature: 'a' });
    expect(lastSent().what).toBe('GET /learnext/api/v1/issue');
    expect(lastSent().query.device_id).toBeUndefined();
    asGuest();
    serve([]);
    await ask(getReportLearnAction, { feature: 'a' });
    expect(lastSent()).toMatchObject({
      what: 'GET /learnext/api/v1/kivo-open/issue',
      query: { feature: 'a', device_id: 'd1', product: 'KV' },
    });
  });

  it('sends onboarding answers with the device, though the attribution record is damaged', async () => {
    asGuest();
    await saveToStorage(STORAGE.adjust, '{"network":');
    serve({ title: 'Lộ trình' });
    await expect(ask(postOnboarding, { onboarding_answers: [] })).resolves.toEqual({
      title: 'Lộ trình',
    });
    const { what, body } = lastSent();
    expect(what).toBe('POST /kivo/api/v2/kivo-open/onboarding');
    expect(Object.keys(body)).toEqual(
      expect.arrayContaining(['onboarding_answers', 'version', 'os', 'device_id']),
    );
    expect(body).not.toHaveProperty('app_device_id');
  });
});
