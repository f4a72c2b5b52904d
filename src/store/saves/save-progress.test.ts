import NetInfo from '@react-native-community/netinfo';

import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { sent, serve, serveFailure } from '#/services/http/fake-server';
import { endSession } from '#/services/http/session';
import { transmit } from '#/services/http/transport';

import { actionRenderLearnfeed, flagSlices } from '../flags';
import { startStore, store } from '../store';
import { progressRequest, setUnsavedTeller } from './save-progress';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const tellUnsaved = jest.fn();

beforeAll(() => {
  setUnsavedTeller(tellUnsaved);
  return startStore([{ slices: flagSlices }]);
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(transmit).mockReset();
  tellUnsaved.mockClear();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});
afterEach(() => jest.useRealTimers());

interface Word {
  word_id: number;
}
const saveLearned = progressRequest('SAVE_LEARNED', (word: Word) => api.post('learned', word));
const saveSkipped = progressRequest('SAVE_SKIPPED', (word: Word) => api.put('skipped', word));
const learned = (word_id: number) => saveLearned({ data: { word_id } });
const skipped = (word_id: number) => saveSkipped({ data: { word_id } });

const signOut = () =>
  endSession(async () => {
    delete GlobalVariable.accessToken;
  });

const pass = jest.advanceTimersByTimeAsync;
const wordsSent = () => sent().map(({ body }) => body.word_id);

describe.each([
  ['a learned word', learned],
  ['a skipped word', skipped],
])('%s', (_, save) => {
  it('is sent again after a failure, even if another one has been saved since', async () => {
    serveFailure();
    serve();
    serve();
    store.dispatch(save(1));
    store.dispatch(save(2));
    await pass(5000);
    expect(wordsSent()).toEqual([1, 2, 1]);
    expect(tellUnsaved).not.toHaveBeenCalled();
  });

  it('is sent twice before the learner sees an error', async () => {
    serveFailure();
    serve(undefined, { status: 201 });
    store.dispatch(save(1));
    await pass(500);
    expect(tellUnsaved).not.toHaveBeenCalled();
    await pass(5000);
    expect(wordsSent()).toEqual([1, 1]);
    expect(tellUnsaved).toHaveBeenCalledTimes(1);
  });
});

it.each<[string, string | undefined, () => unknown]>([
  ['has signed out', 'tok', signOut],
  ['was a guest and has signed in', undefined, () => (GlobalVariable.accessToken = 'other')],
])(
  'neither repeats a save nor shows an error for a learner who %s',
  async (_, accessToken, change) => {
    GlobalVariable.accessToken = accessToken;
    serveFailure();
    serve();
    store.dispatch(learned(1));
    await pass(500);
    await change();
    await pass(5000);
    expect(wordsSent()).toEqual([1]);
    expect(tellUnsaved).not.toHaveBeenCalled();
  },
);

describe('a save that failed offline', () => {
  const saveStep = progressRequest('SAVE_STEP', (step: { id: number }) => api.post('step', step));
  const tell = { onSuccess: jest.fn(), onFail: jest.fn(), onSentLate: jest.fn() };
  const save = (id: number) => store.dispatch(saveStep({ data: { id }, ...tell }));
  const stepsSent = () => sent().map(({ body }) => body.id);
  const isRoadStale = () => store.getState().render.isRenderLearnFeed;

  let reconnect = () => {};
  beforeEach(() => {
    jest.clearAllMocks();
    store.dispatch(actionRenderLearnfeed({ data: { isRenderLearnFeed: false } }));
    jest.mocked(NetInfo.addEventListener).mockImplementation((listener) => {
      reconnect = () => listener({ isConnected: true } as never);
      return () => {};
    });
    jest.mocked(transmit).mockResolvedValue({ data: null, headers: {}, problem: 'NETWORK_ERROR' });
  });

  it('is sent when the connection is back, and then the road reloads', async () => {
    save(1);
    await pass(60_000);
    expect(stepsSent()).toEqual([1, 1]);
    expect(tellUnsaved).toHaveBeenCalledTimes(1);
    expect(tell.onFail).toHaveBeenCalledTimes(1);

    serve({ score: 92 });
    reconnect();
    await pass(60_000);
    expect(stepsSent()).toEqual([1, 1, 1]);
    expect(tell.onSentLate.mock.calls).toEqual([[{ score: 92 }]]);
    expect([tell.onSuccess.mock.calls, isRoadStale()]).toEqual([[], true]);
  });

  it("isn't sent again if the same data has been saved since", async () => {
    save(1);
    await pass(60_000);
    serve();
    save(1);
    await pass(0);
    reconnect();
    await pass(60_000);
    expect(stepsSent()).toEqual([1, 1, 1]);
    expect(tell.onSuccess).toHaveBeenCalledTimes(1);
    expect(tell.onSentLate).not.toHaveBeenCalled();
  });

  it("isn't sent again if a newer one for the same thing exists", async () => {
    const saveFor = (thing: string, id: number) =>
      store.dispatch(saveStep({ data: { id }, thing }));
    saveFor('a step', 1);
    await pass(500);
    serve();
    saveFor('a step', 2);
    saveFor('another step', 3);
    await pass(60_000);
    reconnect();
    await pass(60_000);
    expect(stepsSent()).toEqual([1, 2, 3, 3, 3]);
  });

  it('counts as replaced, not as failed, once a newer one for the same thing exists', async () => {
    const saveGoal = (id: number, callbacks: object) =>
      store.dispatch(saveStep({ data: { id }, thing: 'goal', ...callbacks }));
    const onReplaced = jest.fn();
    saveGoal(1, { ...tell, onReplaced });
    await pass(500);
    serve();
    saveGoal(2, {});
    await pass(60_000);
    expect(stepsSent()).toEqual([1, 2]);
    expect(onReplaced).toHaveBeenCalledTimes(1);
    expect(tell.onFail).not.toHaveBeenCalled();
  });

  it('is not sent twice if the learner presses again while it is being sent in the background', async () => {
    save(1);
    await pass(2000);
    let reply: (received: object) => void = () => {};
    const hold = () =>
      jest.mocked(transmit).mockReturnValueOnce(
        new Promise((resolve) => {
          reply = (received) => resolve({ headers: {}, ...received } as never);
        }),
      );
    hold();
    await pass(5000);
    reconnect();
    await pass(100);
    expect(stepsSent()).toEqual([1, 1, 1]);
    save(1);
    await pass(500);
    expect(stepsSent()).toEqual([1, 1, 1]);

    reply({ data: null, problem: 'NETWORK_ERROR' });
    hold();
    await pass(1100);
    expect(stepsSent()).toEqual([1, 1, 1, 1]);
    save(1);
    reply({ status: 200, data: { status: 200, data: 'points' } });
    await pass(60_000);
    expect(stepsSent()).toEqual([1, 1, 1, 1]);
    expect(tell.onSuccess).toHaveBeenCalledWith('points');
    expect(tell.onSentLate).not.toHaveBeenCalled();
  });

  it("isn't sent after a sign-out", async () => {
    save(1);
    await pass(60_000);
    await signOut();
    reconnect();
    await pass(60_000);
    expect(stepsSent()).toEqual([1, 1]);
  });
});

it('fails at once, and says why, if its request only starts after an await', async () => {
  serve();
  const saveLate = progressRequest('SAVE_LATE', async (word: Word) => {
    await Promise.resolve();
    return api.post('late', word);
  });
  const onFail = jest.fn();
  store.dispatch(saveLate({ data: { word_id: 1 }, onFail }));
  await pass(0);
  expect(onFail).toHaveBeenCalledWith({ cause: expect.stringContaining('first await') });
});
