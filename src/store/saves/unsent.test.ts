import type { AppState as PhonesAppState } from 'react-native';

import type * as Globals from '#/services/global-variable';
import type * as Client from '#/services/http/client';
import type * as Session from '#/services/http/session';
import type { Transmission } from '#/services/http/transport';
import type { Problem } from '#/services/http/types';

import type * as Flags from '../flags';
import type * as Stores from '../store';
import type * as SaveProgress from './save-progress';
import type * as Sending from './sending';
import type * as Unsent from './unsent';
import type * as WatchLearner from './watch-learner';

const mockTabs = { own: '', open: [] as string[] };

const mockDevice = new Map<string, string>();
/** Whether the next access to the device's storage fails. */
const mockStorage = { isBusy: false };
jest.mock('#/platform/sealed-storage', () => {
  const tab = mockTabs.own;
  return {
    sealedStorage: {
      async read(name: string) {
        const { isBusy } = mockStorage;
        mockStorage.isBusy = false;
        if (isBusy) throw new Error('busy');
        return mockDevice.get(name) ?? null;
      },
      async write(name: string, text: string) {
        if (mockTabs.open.includes(tab)) mockDevice.set(name, text);
      },
    },
  };
});

jest.mock('#/platform/tabs', () => ({
  TAB: mockTabs.own,
  showTab: async () => {},
  findOpenTabs: async () => mockTabs.open,
  keepOthersOut: (_: string, task: () => unknown) => task(),
}));

let comeBack = () => {};

const mockServer = {
  status: 503,
  isSilent: false,
  /** Milliseconds until a reply comes. */
  delay: 0,
  /** Why the next request fails, whatever the `status` of the others. */
  stumble: undefined as Problem | undefined,
  sent: [] as [step: number | string, token?: string][],
  /** Whether each request went to a guest's address. */
  open: [] as boolean[],
};
jest.mock('#/services/http/transport', () => {
  const tab = mockTabs.own;
  return {
    async transmit({ body, headers, url }: Transmission) {
      const { isSilent, open, sent } = mockServer;
      const status = url.includes('/club/') ? 503 : mockServer.status;
      if (isSilent || !mockTabs.open.includes(tab)) await new Promise(() => {});
      const step = body instanceof FormData ? body.get('words') : JSON.parse(body!).step;
      sent.push([step, headers.Authorization]);
      open.push(url.includes('/kivo-open/'));
      if (mockServer.delay) await new Promise((resolve) => setTimeout(resolve, mockServer.delay));
      const problem = mockServer.stumble;
      mockServer.stumble = undefined;
      if (problem) return { data: null, headers: {}, problem };
      return { status, data: { status }, headers: {}, problem: status < 300 ? undefined : 'x' };
    },
  };
});
const mockLine = { untilConnected: async () => {} };
jest.mock('./until-connected', () => ({ untilConnected: () => mockLine.untilConnected() }));
jest.mock('#/constants/settings', () => ({ settings: { API_URL: 'https://api.test' } }));

const pass = jest.advanceTimersByTimeAsync;

interface Learner {
  accessToken?: string;
  userId?: number;
}
const AN: Learner = { accessToken: 'an-1', userId: 1 };
const BINH: Learner = { accessToken: 'binh-1', userId: 2 };
const A_GUEST: Learner = {};

/** Starts the app in a new browser tab. The previous tab is closed, unless `isBeside`. */
async function startApp(learner: Learner, { isBeside = false } = {}) {
  if (!isBeside) mockTabs.open = [];
  mockTabs.own = `tab ${Math.random()}`;
  mockTabs.open.push(mockTabs.own);
  jest.resetModules();
  const { AppState }: { AppState: typeof PhonesAppState } = require('react-native');
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    comeBack = () => listener('active');
    return { remove() {} };
  });
  const { GlobalVariable }: typeof Globals = require('#/services/global-variable');
  const { endSession }: typeof Session = require('#/services/http/session');
  const { api }: typeof Client = require('#/services/http/client');
  const { flagSlices, updateStatusFirstLogin }: typeof Flags = require('../flags');
  const { startStore, store }: typeof Stores = require('../store');
  const { progressRequest }: typeof SaveProgress = require('./save-progress');
  const { sendUnsent }: typeof Sending = require('./sending');
  const { handOverTo }: typeof Unsent = require('./unsent');
  const { watchLearner }: typeof WatchLearner = require('./watch-learner');

  const saveStep = progressRequest('SAVE_STEP', (data: { step: number }) => api.post('step', data));
  const saveEnd = progressRequest('END', (data: { step: number }) => api.post('end', data), {
    isEnd: true,
  });
  const saveGame = progressRequest('SAVE_GAME', (data: { step: number }) =>
    api.club.post('club/result', data),
  );
  const saveReport = progressRequest('SAVE_REPORT', (form: FormData) => api.post('issue', form));
  const set = (next: Learner) =>
    Object.assign(GlobalVariable, { accessToken: undefined, userId: undefined }, next);
  const touchStore = () => store.dispatch(updateStatusFirstLogin({ data: { isFirstLogin: true } }));
  const become = (next: Learner) => {
    set(next);
    touchStore();
  };
  void startStore([{ slices: flagSlices }]);
  become(learner);
  watchLearner();
  await pass(100);
  return {
    save: (step: number, thing?: string, onSentLate?: () => void) =>
      store.dispatch(saveStep({ data: { step }, thing, onSentLate })),
    end: (step: number) => store.dispatch(saveEnd({ data: { step } })),
    saveGame: (step: number) => store.dispatch(saveGame({ data: { step } })),
    report(words: string) {
      const form = new FormData();
      form.append('words', words);
      store.dispatch(saveReport({ data: form }));
    },
    become,
    signUp(next: Learner) {
      handOverTo(next.accessToken!);
      become(next);
    },
    signOut: () =>
      endSession(async () => {
        touchStore();
        await new Promise((resolve) => setTimeout(resolve, 10));
        set(A_GUEST);
      }),
    sendUnsent,
    isRoadStale: () => store.getState().render.isRenderLearnFeed,
  };
}

const answerWith = (status: number) =>
  Object.assign(mockServer, { status, isSilent: false, delay: 0, sent: [], open: [] });

beforeEach(() => {
  jest.useFakeTimers();
  mockDevice.clear();
  answerWith(503);
});
afterEach(() => jest.useRealTimers());

it('sends failed saves after a restart, in their order and only once', async () => {
  const before = await startApp(AN);
  before.save(1);
  await pass(10);
  before.save(2, 'a word');
  await pass(10);
  before.save(3);
  before.save(4, 'a word');
  await pass(500);
  answerWith(200);

  const after = await startApp({ ...AN, accessToken: 'an-2' });
  expect(mockServer.sent).toEqual([
    [1, 'an-2'],
    [4, 'an-2'],
    [3, 'an-2'],
  ]);
  expect(after.isRoadStale()).toBe(true);
  await startApp(AN);
  expect(mockServer.sent).toHaveLength(3);
});

it("keeps a save for the learner who earned it, but doesn't store their token", async () => {
  const app = await startApp(A_GUEST);
  app.save(1);
  await pass(2000);
  app.become({ accessToken: 'an-1' });
  app.save(2);
  await pass(2000);
  app.become(AN);
  await pass(2000);
  answerWith(200);
  void app.signOut();
  await pass(10_000);
  expect(mockServer.sent).toEqual([[1, undefined]]);

  app.become(BINH);
  await pass(10_000);
  expect(mockServer.sent).toHaveLength(1);
  expect([...mockDevice.values()].join()).not.toContain('an-1');
  app.become({ ...AN, accessToken: 'an-2' });
  await pass(10_000);
  expect(mockServer.sent).toEqual([
    [1, undefined],
    [2, 'an-2'],
  ]);
});

it("keeps a guest's saves for the account that they create, and sends them once", async () => {
  const before = await startApp(A_GUEST);
  before.save(1);
  await pass(2000);
  const app = await startApp(A_GUEST);
  app.save(2);
  await pass(2000);
  // The new account's id arrives a moment later.
  app.signUp({ accessToken: 'an-1' });
  await pass(100);
  app.become(AN);
  await pass(2000);
  answerWith(200);
  for (const learner of [A_GUEST, { ...AN, accessToken: 'an-2' }, AN]) await startApp(learner);
  expect(mockServer.sent).toEqual([
    [1, 'an-2'],
    [2, 'an-2'],
  ]);
});

it('sends what a guest has earned to the address for accounts once they have signed up', async () => {
  const app = await startApp(A_GUEST);
  app.save(1);
  await pass(2000);
  expect(mockServer.open).toEqual([true, true]);
  answerWith(200);
  app.signUp(AN);
  await pass(2000);
  expect(mockServer.open).toEqual([false]);
});

it('sends a save again after the phone has slept for 50 minutes during a try', async () => {
  const app = await startApp(AN);
  app.save(1);
  await pass(9 * 60_000);
  mockServer.delay = 10_000;
  void app.sendUnsent();
  await pass(5000);
  jest.setSystemTime(Date.now() + 50 * 60_000);
  await pass(5000);
  answerWith(200);
  await pass(30_000);
  expect(mockServer.sent).toEqual([[1, 'an-1']]);
});

it('sends only four saves at once that nobody waits for', async () => {
  const app = await startApp(AN);
  for (let step = 1; step <= 10; step += 1) app.save(step);
  await pass(4000);
  answerWith(200);
  mockServer.delay = 1000;
  const counts: number[] = [];
  void app.sendUnsent();
  for (let second = 1; second <= 3; second += 1) {
    await pass(999);
    counts.push(mockServer.sent.length);
    await pass(1);
  }
  expect(counts).toEqual([4, 8, 10]);
});

it("doesn't let a result of the club hold up the end of a lesson", async () => {
  answerWith(200);
  const app = await startApp(AN);
  app.saveGame(1);
  await pass(10);
  app.end(2);
  await pass(10);
  expect(mockServer.sent.map(([step]) => step)).toContain(2);
});

it.each([
  ['drops a save that the server has refused', 404, 1000, 0],
  ['sends a save again after a restart if the server had an error', 500, 1000, 1],
  ['drops a save after an hour', 503, 60 * 60 * 1000, 0],
])('%s', async (_, status, age, times) => {
  answerWith(status);
  const before = await startApp(AN);
  before.save(1);
  await pass(2000);
  mockServer.sent = [];
  jest.setSystemTime(Date.now() + age);
  answerWith(200);
  await startApp(AN);
  expect(mockServer.sent).toHaveLength(times);
});

it('sends a save after a restart if the server has never replied to it', async () => {
  mockServer.isSilent = true;
  const before = await startApp(AN);
  before.save(1);
  await pass(1500);
  answerWith(200);
  await startApp(AN);
  expect(mockServer.sent).toEqual([[1, 'an-1']]);
});

it('sends the text fields of an unsent form after a restart', async () => {
  const before = await startApp(AN);
  before.report('Không có tiếng');
  await pass(2000);
  answerWith(200);
  await startApp(AN);
  expect(mockServer.sent).toEqual([['Không có tiếng', 'an-1']]);
});

it('sends a failed save when another gets through or the learner returns', async () => {
  const app = await startApp(AN);
  const onSentLate = jest.fn();
  app.save(1, undefined, onSentLate);
  await pass(30_000);
  answerWith(200);
  app.save(2);
  await pass(10);
  expect(mockServer.sent.map(([step]) => step)).toEqual([2, 1]);

  answerWith(503);
  app.save(3, undefined, onSentLate);
  await pass(30_000);
  answerWith(200);
  comeBack();
  void app.sendUnsent();
  void app.sendUnsent();
  await pass(10);
  expect(mockServer.sent.map(([step]) => step)).toEqual([3]);
  expect(onSentLate).toHaveBeenCalledTimes(2);
});

it('leaves a save to the tab that is still trying to send it', async () => {
  const first = await startApp(AN);
  first.save(1);
  await pass(2000);
  answerWith(200);
  const second = await startApp(AN, { isBeside: true });
  expect(mockServer.sent).toEqual([]);
  await first.sendUnsent();
  await second.sendUnsent();
  await pass(60_000);
  expect(mockServer.sent).toEqual([[1, 'an-1']]);
});

it('takes over the saves of a closed tab when the learner comes back to this one', async () => {
  const first = await startApp(AN);
  first.save(1);
  await pass(2000);
  await startApp(AN, { isBeside: true });
  answerWith(200);
  mockTabs.open.shift();
  comeBack();
  await pass(100);
  expect(mockServer.sent).toEqual([[1, 'an-1']]);
});

it.each([
  ['a save that gets no reply', { isSilent: true }],
  ['slow saves', { status: 200, delay: 5000 }],
])('waits three seconds at most for %s', async (_, line) => {
  const app = await startApp(AN);
  for (const step of [1, 2, 3, 4]) app.save(step);
  await pass(2000);
  Object.assign(mockServer, line);
  const onSent = jest.fn();
  void app.sendUnsent().then(onSent);
  await pass(2999);
  expect(onSent).not.toHaveBeenCalled();
  await pass(1);
  expect(onSent).toHaveBeenCalled();
});

it('waits for a save even if the server had an error on it before', async () => {
  const app = await startApp(AN);
  mockServer.stumble = 'SERVER_ERROR';
  app.save(1);
  await pass(500);
  mockServer.stumble = 'SERVER_ERROR';
  await pass(1500);
  answerWith(200);
  mockServer.delay = 500;
  const onSent = jest.fn();
  void app.sendUnsent().then(onSent);
  await pass(400);
  expect(onSent).not.toHaveBeenCalled();
  await pass(200);
  expect(onSent).toHaveBeenCalled();
});

it('reloads the road if a save arrives after the road has stopped waiting for it', async () => {
  const app = await startApp(AN);
  answerWith(200);
  mockServer.delay = 5000;
  app.save(1);
  void app.sendUnsent();
  await pass(4000);
  expect(app.isRoadStale()).toBe(false);
  await pass(2000);
  expect(app.isRoadStale()).toBe(true);
});

it.each([
  ['fails again in the background', [1], 2000, [], [1, 1, 9]],
  ['fails while another one gets through', [1, 2], 500, [], [1, 2, 1, 9]],
  ['the learner is sending again', [1], 6500, [1], [1, 1, 9]],
])(
  "doesn't let the end of a lesson overtake a result that %s",
  async (_, results, outage, repeated, order) => {
    const app = await startApp(AN);
    results.forEach((step) => app.save(step));
    app.end(9);
    await pass(outage);
    answerWith(200);
    mockServer.stumble = 'NETWORK_ERROR';
    repeated.forEach((step) => app.save(step));
    await pass(60_000);
    expect(mockServer.sent.map(([step]) => step)).toEqual(order);
  },
);

it('keeps failed saves if the app closes just after the learner has pressed for them again', async () => {
  const before = await startApp(AN);
  before.save(1);
  before.end(2);
  await pass(4000);
  mockServer.isSilent = true;
  before.save(1);
  before.end(2);
  await pass(500);
  answerWith(200);
  await startApp(AN);
  expect(mockServer.sent.map(([step]) => step)).toEqual([1, 2]);
});

it("doesn't replace another learner's save that is still under way", async () => {
  const app = await startApp(AN);
  mockServer.delay = 10_000;
  app.save(1);
  await pass(100);
  void app.signOut();
  await pass(100);
  app.become(BINH);
  answerWith(200);
  app.save(1);
  await pass(30_000);
  app.become({ ...AN, accessToken: 'an-2' });
  await pass(100);
  expect(mockServer.sent).toEqual([
    [1, 'binh-1'],
    [1, 'an-2'],
  ]);
});

it('sends the other saves even if the screen of a late one throws an error', async () => {
  jest.spyOn(console, 'error').mockImplementationOnce(() => {});
  const app = await startApp(AN);
  app.save(1, undefined, () => {
    throw new Error('broken');
  });
  app.save(2);
  await pass(2000);
  answerWith(200);
  await app.sendUnsent();
  expect(mockServer.sent.map(([step]) => step)).toEqual([1, 2]);
});

it('finds the saves of the last start even if the storage is busy for a moment', async () => {
  const before = await startApp(AN);
  before.save(1);
  await pass(2000);
  answerWith(200);
  mockStorage.isBusy = true;
  await startApp(AN);
  await pass(1000);
  expect(mockServer.sent).toEqual([[1, 'an-1']]);
});

it('sends the results before the end of their lesson if the line comes back after a long sleep', async () => {
  const app = await startApp(AN);
  app.save(1);
  await pass(10);
  app.end(2);
  await pass(4000);
  jest.setSystemTime(Date.now() + 10 * 60_000);
  let connect = () => {};
  const connected = new Promise<void>((resolve) => {
    connect = resolve;
  });
  jest.spyOn(mockLine, 'untilConnected').mockReturnValueOnce(connected);
  comeBack();
  await pass(500);
  app.end(2);
  await pass(500);
  answerWith(200);
  connect();
  await pass(2000);
  expect(mockServer.sent.map(([step]) => step)).toEqual([1, 2]);
});

it("doesn't let the end of a lesson overtake a slow result if the clock is set back between them", async () => {
  const app = await startApp(AN);
  answerWith(200);
  mockServer.delay = 10_000;
  app.save(1);
  await pass(5000);
  jest.setSystemTime(Date.now() - 10 * 60 * 1000);
  app.end(2);
  await pass(1000);
  expect(mockServer.sent.map(([step]) => step)).toEqual([1]);
  await pass(10_000);
  expect(mockServer.sent.map(([step]) => step)).toEqual([1, 2]);
});

it.each<[string, (app: Awaited<ReturnType<typeof startApp>>) => Promise<void>]>([
  [
    'the phone sleeps during a try',
    async (app) => {
      app.save(1);
      await pass(6 * 60_000);
      answerWith(200);
      mockServer.delay = 1000;
      app.save(2);
      await pass(1500);
      jest.setSystemTime(Date.now() + 10 * 60_000);
    },
  ],
  [
    'the clock is set back before a try',
    async (app) => {
      answerWith(200);
      app.save(2);
      await pass(10);
      jest.setSystemTime(Date.now() - 10 * 60_000);
      mockServer.delay = 30_000;
      app.save(1);
      await pass(29_500);
    },
  ],
])("doesn't take a result for one that is never answered if %s", async (_, fail) => {
  const app = await startApp(AN);
  await fail(app);
  mockServer.stumble = 'TIMEOUT_ERROR';
  await pass(1000);
  answerWith(200);
  mockServer.delay = 5000;
  app.end(3);
  await pass(1000);
  expect(mockServer.sent.map(([step]) => step)).toEqual([1]);
});
