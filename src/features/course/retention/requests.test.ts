import AsyncStorage from '@react-native-async-storage/async-storage';

import { HOME_ENTRY_TYPE } from '#/constants/server-codes';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { logoutUser, startStore, store } from '#/store/store';

import * as flags from './device-flags';
import { retention } from './feature';
import { requestHomeEntryScreen } from './home-entry';
import * as requests from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const slice = () => store.getState().retention;
const settle = () => new Promise((resolve) => setTimeout(resolve));
const SPEAK = { type: 'SPEAK_SUMMARY', data: { times: 3 } };

async function loadSummary() {
  serve({ screens: [SPEAK] });
  await ask(requests.getRetentionSummary, undefined);
}

beforeAll(() => startStore([retention]));
beforeEach(async () => {
  jest.mocked(transmit).mockReset();
  store.dispatch(logoutUser());
  Object.assign(GlobalVariable, { accessToken: 'token', deviceId: 'd1' });
  await AsyncStorage.clear();
});

describe('the summary', () => {
  it('is requested after the end of the lesson, and keeps the first entry of each type', async () => {
    serve();
    serve({
      screens: [SPEAK, { ...SPEAK, data: { times: 9 } }, { type: 'RETURN_GOAL', data: '' }],
    });
    const summary = await ask(requests.requestEndFlow, undefined);
    expect(summary).toMatchObject({ speakSummary: { times: 3 }, returnGoal: null });
    expect(slice()).toMatchObject(summary);
    expect(sent()).toMatchObject([
      { what: 'PUT /kivo/api/v1/retention/end_flow', body: { device_id: 'd1' } },
      { what: 'GET /kivo/api/v1/retention/summary', query: { device_id: 'd1' } },
    ]);
  });

  it.each([
    ['is refused', () => serve(undefined, { status: 500 }), false],
    ['fails', () => serveFailure(), true],
    ['lists no screens', () => serve({}), true],
  ])('is kept when the next one %s', async (_, arrange, isNoted) => {
    await loadSummary();
    arrange();
    await expect(ask(requests.getRetentionSummary, undefined)).rejects.toBeTruthy();
    expect(slice().speakSummary).toEqual(SPEAK.data);
    expect(slice().error !== null).toBe(isNoted);

    await loadSummary();
    expect(slice().error).toBeNull();
  });

  it.each([
    [{ screen_type: 'RETENTION_SUMMARY_BOTTLE', data: { day: 1 } }, { day: 1 }],
    [{ screen_type: 'RETENTION_WELCOME_BACK', data: { day: 1 } }, null],
    [null, null],
  ])(
    'contains only the report from the home entry %j, or nothing if there is none',
    async (entry, retentionSummaryBottle) => {
      await loadSummary();
      expect(await ask(requests.saveRetentionSummary, entry)).toEqual({ retentionSummaryBottle });
      expect(slice()).toMatchObject({ speakSummary: null, retentionSummaryBottle });
    },
  );
});

it.each([
  ['no body', undefined, [], null],
  ['no list', { screens: null }, [], null],
  [
    'a daily report that comes second',
    {
      screens: [
        { screen_type: HOME_ENTRY_TYPE.RETENTION_WELCOME_BACK },
        { screen_type: HOME_ENTRY_TYPE.RETENTION_SUMMARY_BOTTLE, data: { minutes: 5 } },
      ],
    },
    expect.any(Array),
    { minutes: 5 },
  ],
])('accepts a reply about home entries with %s', async (_, data, screens, bottle) => {
  serve(data);
  await expect(ask(requestHomeEntryScreen, {})).resolves.toEqual({ screens });
  expect(slice().retentionSummaryBottle).toEqual(bottle);
});

it('posts the learner’s choices and the tracking data, with the device id', async () => {
  const onSuccess = jest.fn();
  const choice = { screen_type: 'RETENTION_ENABLE_NOTIFICATION', is_enable_noti: false };
  serve('kept');
  store.dispatch(requests.postRetentionScreenInteraction({ data: choice, onSuccess }));
  await settle();
  expect(lastSent().body).toMatchObject({ ...choice, device_id: 'd1' });
  expect(onSuccess).toHaveBeenCalledWith('kept');

  serve();
  store.dispatch(requests.saveRetentionTracking({ data: { streak: 2, data: 'as it is' } }));
  expect(lastSent()).toMatchObject({
    what: 'POST /kivo/api/v1/retention/tracking_screen',
    body: { streak: 2, data: 'as it is', device_id: 'd1' },
  });
});

describe("the device's flags", () => {
  const exit = [flags.checkScreenMOExit, 'retention_mouth_open_exited'] as const;
  const study = [flags.checkScreenStudyCounterFirstTime, 'retention_study_first_time'] as const;
  const goal = [flags.checkScreenSetGoalFirstTime, 'retention_set_goal_first_time'] as const;

  it.each([
    [...exit, null, [false, false]],
    [...exit, 'true', [true, true]],
    [...study, null, [false, false]],
    [...study, 'true', [true, false]],
    [...goal, null, [true, false]],
    [...goal, '2020-01-01', [true, false]],
  ])(
    'pass one check at most, except for the flag of `checkScreenMOExit` (%#)',
    async (check, key, stored, answers) => {
      if (stored) await AsyncStorage.setItem(key, stored);
      const first = await ask(check, undefined);
      await settle();
      expect([first, await ask(check, undefined)]).toEqual(answers);
    },
  );

  it('make only the goal screen due when the storage can’t be read', async () => {
    const answers = [];
    for (const [check] of [exit, study, goal]) {
      jest.mocked(AsyncStorage.getItem).mockRejectedValueOnce(new Error('broken'));
      answers.push(await ask(check, undefined));
    }
    expect(answers).toEqual([false, false, true]);
  });

  it('keep their last value in the store when a new one can’t be written', async () => {
    const onFail = jest.fn();
    store.dispatch(flags.setScreenMOExit({ data: 'true' }));
    await settle();
    jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'));
    store.dispatch(flags.setScreenMOExit({ data: 'false', onFail }));
    await settle();
    expect(onFail).toHaveBeenCalled();
    expect(slice().screenMOExited).toBe('true');
  });
});
